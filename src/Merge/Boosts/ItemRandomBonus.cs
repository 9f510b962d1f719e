using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>An offer that flies in, drifts along its way for a while and flies off. A tap opens it.</summary>
public class ItemRandomBonus : UIBase, IUIItem
{
    private const float FlightSeconds = 3;
    private const float Near = 5;

    /// <summary>Units of the interface in a second.</summary>
    public float speed = 200;

    public Button? button;
    public int soundRandomBonus = 17;
    public int soundButtonClick = 12;

    /// <summary>Shows what kind of offer it is: a picture for each <see cref="RandomBonusType"/>, in their order.</summary>
    public Image? view;
    public List<Sprite> pictures = [];

    private Way? _way;
    private double _time;
    private Waypoint? _currentWaypoint;
    private DataRandomBonus? _randomBonus;
    private int _dir = 1;
    private bool _ended = true;

    public virtual UIItemType ItemType => UIItemType.ItemRandomBonus;

    /// <summary>As far as it takes to be out of sight.</summary>
    private float Away => Object.GetComponentInParent<Canvas>()?.Rect.Size.Y ?? World.UI.Screen.Size.Y;

    /// <summary>Takes the way and the offer's record.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        _way = parameters.Get<Way>();
        _randomBonus = parameters.Get<DataRandomBonus>();
        _currentWaypoint = _way?.GetNear(Transform.Position);
        _time = World.Time.Now;
        button?.Click += OnPointerClick;
        Sounds?.Play(soundRandomBonus);
        if (_randomBonus == null || _currentWaypoint == null) return;

        Follow(_randomBonus, OnChangedItem);
        Object.Name = $"ItemRandomBonus [{_randomBonus.Id}]";
        if (view != null && (int)(_randomBonus.Reference?.bonusType ?? 0) is var kind && kind < pictures.Count) view.Sprite = pictures[kind];
        var start = PlaceOf(_currentWaypoint);
        Transform.LocalPosition = start + new Vector3(-Away, Away, 0);
        Transform.TweenPosition(StartMovement, start, FlightSeconds, TweenMode.OneWay);
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void StartMovement() => _ended = false;

    /// <summary>The offer was taken.</summary>
    public void OnChangedItem() => DestroySelf();

    public void OnPointerClick()
    {
        Log.Info($"{Object.Name} OnPointerClick! {_randomBonus?.Id}", this);
        Sounds?.Play(soundButtonClick);
        Pages.Open(Page.RandomBonus, _randomBonus);
    }

    protected override void OnFrame()
    {
        if (_ended || _way == null || _currentWaypoint == null) return;
        var to = PlaceOf(_currentWaypoint) - Transform.LocalPosition;
        var distance = to.Length();
        if (distance > 0) Transform.LocalPosition += to * MathF.Min(1, World.Time.Delta * speed / distance);
        if (distance < Near) Turn();
        if (World.Time.Now - _time > (_randomBonus?.Reference?.showTime ?? 0)) FlyOff();
    }

    /// <summary>On to the next point; at either end of the way back.</summary>
    private void Turn()
    {
        var points = _way!.Waypoints;
        var index = _currentWaypoint!.Index;
        if (points.Length < 2) return;
        if ((_dir == 1 && index == points.Length - 1) || (_dir == -1 && index == 0))
        {
            _dir = -_dir;
            Transform.LocalScale = Transform.LocalScale with { X = _dir };
        }

        _currentWaypoint = points[index + _dir];
    }

    private void FlyOff()
    {
        _ended = true;
        Transform.TweenPosition(DestroySelf, Transform.LocalPosition + new Vector3(_dir * Away, Away, 0), FlightSeconds, TweenMode.OneWay);
    }

    /// <summary>Where a point of the way lies now: the window may have changed its shape since it was made.</summary>
    private Vector3 PlaceOf(Waypoint point) => Object.Parent!.Transform.ToLocal(point.Transform.Position);
}
