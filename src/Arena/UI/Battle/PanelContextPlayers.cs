using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A tag over each leader, and one that leads to the nearest power-up.</summary>
public class PanelContextPlayers : UIBase, ISubscriber
{
    /// <summary>From one tag at the edge to the next: they never lie on each other.</summary>
    private const float Apart = 150;

    /// <summary>Markers keep so far from the hint, and so far below it, as their words stand over them.</summary>
    private const float BesideHint = 60;
    private const float BelowHint = 140;

    /// <summary>What leads to a power-up waits so far inside the tags.</summary>
    private const float Inside = 118;

    /// <summary>What runs on the player's group stands below the middle, so wide and high.</summary>
    private static readonly Vector2 Bonuses = new(150, 210);

    public Transform? root;

    private readonly Dictionary<int, ItemContextPlayer> _items = [];
    private readonly List<RectTransform> _away = [];
    private readonly List<RectTransform> _inSight = [];
    private readonly ScreenEdge _edge = new();
    private FirstHints? _hints;
    private HASLOW.PanelBonuses? _bonuses;
    private ItemNearBonus? _near;

    public override string Description
    {
        get => "PanelContextPlayers";
        set => Object.Name = value;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Connected && parameters.Get<PlayerHaslow>() is { } player) Add(player);
        else if (message == Message.Disconnected && _items.Remove(parameters.Int(), out var item)) item.DestroySelf();
    }

    protected override void OnStart()
    {
        _hints = Object.GetComponentInParent<FirstHints>();
        Listen(StaticType.UI);
    }

    protected override void OnFrame()
    {
        _away.Clear();
        _inSight.Clear();
        foreach (var item in _items.Values)
        {
            item.Place();
            if (_away.Count + _inSight.Count == 0) Measure(item);
            (item.OnScreen ? _inSight : _away).Add(item.Rect);
        }

        if (_away.Count > 0) _edge.Part(_away, _inSight, Apart);
        foreach (var item in _items.Values) Uncover(item.Rect);
        if (!_near.Exists()) return;
        _near!.Place();
        Uncover(_near.Rect, _near.IsAtEdge ? Inside : 0);
    }

    /// <summary>The edge goes above a hint that leaves no room beside it.</summary>
    private void Measure(ItemContextPlayer item)
    {
        var (size, low) = (item.Object.Parent!.Rect.Rect.Size, item.offsetUp);
        if (_hints?.panel is { ActiveSelf: true, Rect: { } hint } && (hint.Rect.Size.X / 2) + BesideHint > (size.X / 2) - low.X) low.Y = MathF.Max(low.Y, Above(hint));
        _edge.Measure(size, item.offsetDown, low, item.corner);
    }

    private static float Above(RectTransform hint) => hint.AnchoredPosition.Y + hint.Rect.Size.Y + BesideHint;

    /// <summary>What the hint or the running power-ups would cover stands above them.</summary>
    private void Uncover(RectTransform marker, float above = 0)
    {
        var middle = marker.Object.Parent!.Rect.Rect.Size.X / 2;
        if (marker.AnchoredPosition is var at && at.Y < Bonuses.Y + above && MathF.Abs(at.X - middle) < Bonuses.X && (_bonuses ??= World.Find<HASLOW.PanelBonuses>()) is { IsShown: true })
            marker.AnchoredPosition = at with { Y = Bonuses.Y + above };
        if (_hints?.panel is not { ActiveSelf: true, Rect: { } hint }) return;
        var (place, size) = (marker.AnchoredPosition, hint.Rect.Size);
        var top = Above(hint) + above;
        if (MathF.Abs(place.X - middle) < (size.X / 2) + BesideHint && place.Y < top && place.Y > hint.AnchoredPosition.Y - BelowHint)
            marker.AnchoredPosition = place with { Y = top };
    }

    private void Add(PlayerHaslow player)
    {
        if (root == null || UIItemType.ItemContextPlayer.Create<ItemContextPlayer>(root, player) is not { } item) return;
        _items[player.Team] = item;
        if (player.IsMine) _near = UIItemType.ItemNearBonus.Create<ItemNearBonus>(root, player);
        // The player's own tag lies over all others.
        else item.Object.SiblingIndex = 0;
    }
}

/// <summary>Name and size of a group over its leader. While he is off the screen it waits at the edge and points to him.</summary>
public class ItemContextPlayer : UIBase, IUIItem
{
    private const float Lift = 64;

    public Text? nick;
    public Text? count;
    public Vector2 offsetDown = new(128);
    public Vector2 offsetUp = new(128);

    /// <summary>Size of the upper left corner, which the board covers.</summary>
    public Vector2 corner;

    public Image? pointsBG;
    public Image? directionalArrow;
    public Image? rankIcon;
    public RectTransform? rotator;

    /// <summary>Around the size: red where the group is larger than the player's, green where it can be robbed.</summary>
    public Image? rim;

    private static readonly Color Stronger = new(0.93f, 0.2f, 0.15f);
    private static readonly Color Weaker = new(0.3f, 0.82f, 0.32f);

    private PlayerHaslow? _player;
    private int _shownCount;
    private float _pulse;

    public UIItemType ItemType => UIItemType.ItemContextPlayer;

    public bool OnScreen { get; private set; }

    public void Initialize(params object?[] parameters)
    {
        _player = parameters.Get<PlayerHaslow>();
        if (_player == null) return;
        Object.Name = _player.Object.Name;
        nick?.Value = _player.Nick;
        pointsBG?.Color = _player.Color;
        directionalArrow?.Color = _player.Color;
        rankIcon.Show(_player.Rank?.Icon);
        _player.OnChange += UpdateCount;
        UpdateCount();
    }

    public void UpdateCount()
    {
        // One's own number jumps with everybody who comes or goes.
        if (_player!.IsMine) _pulse = _player.Count < _shownCount ? 1 : MathF.Max(_pulse, 0.6f);
        _shownCount = _player.Count;
        count?.Value = _shownCount.ToString(CultureInfo.InvariantCulture);
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnDestroy() => _player?.OnChange -= UpdateCount;

    /// <summary>Goes with the leader.</summary>
    public void Place()
    {
        OnScreen = true;
        if (_player?.Root is not { Object.IsDestroyed: false } root || ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is not { } camera) return;
        var place = EdgePlacement.Of(root.Position.From3DToUI(camera), Object.Parent!.Rect.Rect.Size, offsetDown, offsetUp, Lift, corner);
        // Bots get their names a moment after they appear.
        if (nick != null && nick.Value != _player.Nick) nick.Value = _player.Nick;
        OnScreen = place.OnScreen;
        nick?.Object.SetActive(OnScreen);
        directionalArrow?.Object.SetActive(!OnScreen);
        rotator?.LocalEuler = new Vector3(0, 0, place.Angle);
        Rect.AnchoredPosition = place.Position;
        Compare();
    }

    private void Compare()
    {
        _pulse = MathF.Max(0, _pulse - (World.Time.Delta * 4));
        var size = 1 + (0.4f * _pulse);
        if (!_player!.IsMine && GameManager?.CurrentTransform?.Object.GetComponent<PlayerHaslow>() is { } own)
        {
            var isStronger = _player.Count > own.Count;
            rim?.Color = isStronger ? Stronger : _player.Count < own.Count ? Weaker : Color.White;
            size = isStronger ? 1.1f : 0.9f;
        }

        Transform.LocalScale = new Vector3(size, size, 1);
    }
}
