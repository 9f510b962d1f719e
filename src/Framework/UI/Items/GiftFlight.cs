using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Lets money that was given fly from a window's picture to its counter. Whoever pays a gift calls <see cref="Hold"/>:
/// the counters then wait until <see cref="Deliver"/> and the first coin. A screen that has none of this shows gifts at once.
/// </summary>
public sealed class GiftFlight : UIBase
{
    private const float FlightTime = 0.65f;
    private const float Pause = 0.045f;
    private const int MostCoins = 9;
    private const float Spread = 90;
    private const float CoinSize = 64;

    /// <summary>Seconds after which a counter waits no longer for a window that never came.</summary>
    private const double Patience = 30;

    private static readonly PerWorld<GiftFlight> Present = new();
    private static readonly PerWorld<List<IMoneyCounter>> Counters = new();

    /// <summary>Heard when money arrives; below 0 there is none.</summary>
    [ContentKey("sound")]
    public int soundArrive = -1;

    private readonly HashSet<IMoneyCounter> _held = [];
    private readonly List<Coin> _coins = [];
    private double _heldSince;
    private bool _isPromised;

    /// <summary>A gift was paid that its window has not shown to the end.</summary>
    public static bool IsPromised => Present.Value is { _isPromised: true };

    public static void Add(IMoneyCounter counter) => (Counters.Value ??= []).Add(counter);

    public static void Remove(IMoneyCounter counter)
    {
        Counters.Value?.Remove(counter);
        Present.Value?._held.Remove(counter);
    }

    public static bool Holds(IMoneyCounter counter) => Present.Value?._held.Contains(counter) == true;

    /// <summary>Something was or is about to be paid that a window will show first.</summary>
    public static void Hold()
    {
        if (Present.Value is not { } flight) return;
        flight._isPromised = true;
        flight._heldSince = flight.World.Time.Now;
        flight._held.UnionWith(Counters.Value ?? []);
    }

    /// <summary>Lets what the counters have not shown yet fly to them.</summary>
    public static void Deliver(Transform? from) => Present.Value?.Launch(from);

    protected override void OnCreate()
    {
        base.OnCreate();
        Present.Value = this;
    }

    protected override void OnDestroy()
    {
        if (Present.Value == this) Present.Value = null;
        base.OnDestroy();
    }

    protected override void OnFrame()
    {
        if ((_isPromised || _held.Count > 0) && _coins.Count == 0 && World.Time.Now - _heldSince > Patience) Launch(null);
        for (var i = _coins.Count - 1; i >= 0; i--)
            if (!_coins[i].Fly(World.Time.Delta)) Land(i);
    }

    private void Launch(Transform? from)
    {
        _isPromised = false;
        var before = _coins.Count;
        foreach (var counter in _held.ToArray())
        {
            var gained = (counter.Resource?.Value ?? 0) - counter.Shown;
            if (gained < 1 || from is not { Object.IsDestroyed: false } || !counter.Target.Object.ActiveInHierarchy)
            {
                Release(counter);
                continue;
            }

            for (var i = 0; i < Math.Min(gained, MostCoins); i++)
            {
                var coin = new SceneObject("Coin", Object, rect: true);
                coin.Rect.Size = new Vector2(CoinSize);
                coin.AddComponent<Image>(image => (image.RaycastTarget, image.PreserveAspect) = (false, true)).Show(counter.Resource!.Reference?.Icon);
                var start = Transform.ToLocal(from.Position);
                var burst = start + new Vector3(World.Random.Range(-Spread, Spread), World.Random.Range(-Spread, Spread), 0);
                _coins.Add(new Coin(coin.Transform, counter, start, burst, Transform.ToLocal(counter.Target.Position), -i * Pause));
            }
        }

        // The next window lets the player see them arrive.
        if (_coins.Count > before) EventsQueue?.Hold(FlightTime + (MostCoins * Pause));
    }

    private void Land(int index)
    {
        var coin = _coins[index];
        _coins.RemoveAt(index);
        coin.Place.Object.Destroy();
        if (_held.Contains(coin.Counter) && soundArrive >= 0) Sounds?.Play(soundArrive);
        Release(coin.Counter);
    }

    private void Release(IMoneyCounter counter)
    {
        if (_held.Remove(counter)) counter.Catch();
    }

    /// <summary>Leaves its picture to one side and bends towards the counter.</summary>
    private sealed class Coin(Transform place, IMoneyCounter counter, Vector3 start, Vector3 burst, Vector3 end, float time)
    {
        private float _time = time;

        public Transform Place => place;

        public IMoneyCounter Counter => counter;

        /// <summary>False when it has arrived.</summary>
        public bool Fly(float delta)
        {
            _time += delta;
            var share = Math.Clamp(_time / FlightTime, 0, 1);
            var eased = share * share * (3 - (2 * share));
            place.LocalPosition = Vector3.Lerp(Vector3.Lerp(start, burst, MathF.Min(eased * 2, 1)), end, eased * eased);
            place.LocalScale = new Vector3(share == 0 ? 0 : 1 - (0.35f * eased));
            return share < 1;
        }
    }
}
