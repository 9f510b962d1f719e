using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A tag over each leader, and one that leads to the nearest power-up.</summary>
public class PanelContextPlayers : UIBase, ISubscriber
{
    /// <summary>So many of those who are off the screen wait at its edge.</summary>
    private const int AtEdge = 3;

    /// <summary>A tag and its words need so much room to the side.</summary>
    private const float AtEdgeFrom = 100;

    /// <summary>From one of them to the next: they never lie on each other.</summary>
    private const float Apart = 100;
    private const float ApartWay = 150;

    /// <summary>What leads to a power-up has an arrow, which keeps clear of the words.</summary>
    private const float ApartArrow = 230;

    /// <summary>A rival's tag stands so far beside the player's own one.</summary>
    private static readonly Vector2 Beside = new(170, 120);

    /// <summary>And so far where it waits at the edge, with the way below or above it.</summary>
    private static readonly Vector2 BesideWay = new(250, 190);

    public Transform? root;

    /// <summary>Markers keep so far from the hint.</summary>
    private const float BesideHint = 60;

    /// <summary>And so far below it, as their words stand over them.</summary>
    private const float BelowHint = 140;

    /// <summary>What runs on the player's group stands below the middle, so wide and high.</summary>
    private static readonly Vector2 Bonuses = new(150, 210);

    private FirstHints? _hints;
    private HASLOW.PanelBonuses? _bonuses;
    private ItemContextPlayer? _own;
    private ItemNearBonus? _near;
    private readonly Dictionary<int, ItemContextPlayer> _items = [];
    private readonly List<ItemContextPlayer> _away = [];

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
        foreach (var item in _items.Values)
        {
            item.Place();
            if (!item.OnScreen) _away.Add(item);
            else if (item != _own) MakeRoom(item, Beside);
        }

        _away.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        // Who is after the player comes first, then whom he can rob: both with the way to them.
        var first = 0;
        foreach (var at in (int[])[_away.FindIndex(static item => item.IsAfterPlayer), _away.FindIndex(static item => item.IsPrey)])
        {
            if (at < 0) continue;
            for (var i = at; i > first; i--) (_away[i], _away[i - 1]) = (_away[i - 1], _away[i]);
            first++;
        }

        for (var i = 0; i < _away.Count; i++)
        {
            _away[i].ShowWay(i < first);
            MakeRoom(_away[i], i < first ? BesideWay : Beside);
        }

        var shown = 0;
        for (var i = 0; i < _away.Count; i++)
        {
            var isShown = shown < AtEdge && !Covers(i, shown);
            _away[i].Object.SetActive(isShown);
            if (isShown) (_away[shown], _away[i], shown) = (_away[i], _away[shown], shown + 1);
        }

        foreach (var item in _items.Values)
        {
            if (item == _own) continue;
            // The way to somebody at the edge is read before the name of who happens to be there.
            if (item.OnScreen) Clear(item.Rect, shown, ApartWay);
            Uncover(item.Rect);
            if (item.OnScreen) Hush(item.Rect, shown);
        }

        if (!_near.Exists()) return;
        _near!.Place();
        if (_near.IsAtEdge) Clear(_near.Rect, shown, ApartArrow);
        Uncover(_near.Rect);
    }

    /// <summary>What the hint or the running power-ups would cover stands above them.</summary>
    private void Uncover(RectTransform marker)
    {
        var middle = marker.Object.Parent!.Rect.Rect.Size.X / 2;
        if (marker.AnchoredPosition is var at && at.Y < Bonuses.Y && MathF.Abs(at.X - middle) < Bonuses.X && (_bonuses ??= World.Find<HASLOW.PanelBonuses>()) is { IsShown: true })
            marker.AnchoredPosition = at with { Y = Bonuses.Y };
        if (_hints?.panel is not { ActiveSelf: true, Rect: { } hint }) return;
        var (place, size) = (marker.AnchoredPosition, hint.Rect.Size);
        var top = hint.AnchoredPosition.Y + size.Y + BesideHint;
        if (MathF.Abs(place.X - middle) < (size.X / 2) + BesideHint && place.Y < top && place.Y > hint.AnchoredPosition.Y - BelowHint)
            marker.AnchoredPosition = place with { Y = top };
    }

    /// <summary>Two tags have their words between them: the one that is on the screen says his.</summary>
    private void Hush(RectTransform marker, int shown)
    {
        for (var i = 0; i < shown; i++)
        {
            var way = Vector2.Abs(marker.AnchoredPosition - _away[i].Rect.AnchoredPosition);
            if (_away[i].IsWayShown && way.X < BesideWay.X && way.Y < BesideWay.Y) _away[i].ShowWay(false);
        }
    }

    /// <summary>Where two crowds meet the player still finds himself, and his own tag covers nobody's.</summary>
    private void MakeRoom(ItemContextPlayer item, Vector2 beside)
    {
        if (!_own.Exists()) return;
        var (own, place) = (_own!.Rect.AnchoredPosition, item.Rect.AnchoredPosition);
        var way = place - own;
        if (MathF.Abs(way.X) >= beside.X || MathF.Abs(way.Y) >= beside.Y) return;
        var side = way.X < 0 ? -beside.X : beside.X;
        // Not beyond the edge of the screen.
        if (own.X + side < AtEdgeFrom || own.X + side > item.Object.Parent!.Rect.Rect.Size.X - AtEdgeFrom) side = -side;
        item.Rect.AnchoredPosition = place with { X = own.X + side };
    }

    /// <summary>What leads to a power-up moves inwards from a tag that waits at the same edge.</summary>
    private void Clear(RectTransform marker, int shown, float besideWay)
    {
        for (var i = 0; i < shown; i++)
        {
            var (place, tag) = (marker.AnchoredPosition, _away[i].Rect.AnchoredPosition);
            var room = _away[i].IsWayShown ? besideWay : Apart;
            if (Vector2.Distance(place, tag) < room) marker.AnchoredPosition = place with { X = tag.X + (tag.X > marker.Object.Parent!.Rect.Rect.Size.X / 2 ? -room : room) };
        }
    }

    private bool Covers(int index, int shown)
    {
        for (var i = 0; i < shown; i++)
            if (Vector2.Distance(_away[i].Rect.AnchoredPosition, _away[index].Rect.AnchoredPosition) < (_away[i].IsWayShown ? ApartWay : Apart)) return true;
        return false;
    }

    private void Add(PlayerHaslow player)
    {
        if (root == null || UIItemType.ItemContextPlayer.Create<ItemContextPlayer>(root, player) is not { } item) return;
        _items[player.Team] = item;
        if (!player.IsMine)
        {
            // The player's own tag lies over all others.
            if (_own.Exists()) _own!.Object.SetAsLastSibling();
            return;
        }

        _own = item;
        _near = UIItemType.ItemNearBonus.Create<ItemNearBonus>(root, player);
    }
}

/// <summary>Name and size of a group over its leader. While he is off the screen it waits at the edge and points to him.</summary>
public class ItemContextPlayer : UIBase, IUIItem
{
    private const float Lift = 64;
    private const float WayLift = 62;
    private const float RaidSize = 38;

    /// <summary>How much larger the player's own tag is.</summary>
    private const float OwnSize = 1.2f;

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

    /// <summary>Around the size: red where the group can rob the player, green where only he can rob it.</summary>
    public Image? rim;

    private static readonly Color Stronger = new(0.93f, 0.2f, 0.15f);
    private static readonly Color Weaker = new(0.3f, 0.82f, 0.32f);
    private static readonly Color Angry = new(1, 0.55f, 0.45f);
    private static readonly Color Inviting = new(0.77f, 1, 0.71f);

    /// <summary>How far it is to a leader whom the player can rob.</summary>
    public Text? way;

    /// <summary>The player's own tag keeps so far from the middle of his leader, who is so many metres high there.</summary>
    private const float Orbit = 132;
    private const float Waist = 1.2f;

    /// <summary>It goes round him to the side that he comes from, in so many half turns a second: what he chases stays in sight.</summary>
    private const float Round = 2.5f;

    /// <summary>So steep is up or down the screen.</summary>
    private const float Steep = 0.02f;

    /// <summary>The way is told in steps of so many metres.</summary>
    private const int Step = 5;

    private PlayerHaslow? _player;
    private int _shownCount;
    private string _shownWay = "";
    private int _shownMetres;
    private float _pulse;
    private float _behind;
    private float _wantedBehind;

    public UIItemType ItemType => UIItemType.ItemContextPlayer;

    public bool OnScreen { get; private set; }

    /// <summary>How far the leader is from the middle of the screen.</summary>
    public float Distance { get; private set; }

    /// <summary>Clearly smaller than the player's group, no danger to it, and not protected.</summary>
    public bool IsPrey => _player is { IsMine: false, IsDead: false, Shield: false } && Own is { } own && _player.Count < own.Count * 0.9f && !_player.CanRob(own);

    /// <summary>He is after the player, and can rob him.</summary>
    public bool IsAfterPlayer => _player is { IsHunter: true, IsMine: false, IsDead: false } && Own is { } own && _player.CanRob(own);

    /// <summary>Nobody follows him any more: one touch, and he is out.</summary>
    private bool IsAlone => IsPrey && _player!.Count == 1;

    private static PlayerHaslow? Own => GameManager?.CurrentTransform?.Object.GetComponent<PlayerHaslow>();

    public void Initialize(params object?[] parameters)
    {
        _player = parameters.Get<PlayerHaslow>();
        if (_player == null) return;
        Object.Name = _player.Object.Name;
        nick?.Value = _player.Nick;
        pointsBG?.Color = _player.Color;
        directionalArrow?.Color = _player.Color;
        rankIcon.Show(_player.Rank?.Icon);
        if (_player.IsMine) way?.Size = RaidSize;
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

    public bool IsWayShown => way is { Object.ActiveSelf: true };

    public void ShowWay(bool isShown)
    {
        way?.Object.SetActive(isShown);
        if (!isShown || way == null || Own is not { } own) return;
        var metres = (int)MathF.Ceiling(Vector3.Distance(own.Transform.Position, _player!.Transform.Position) / Step) * Step;
        Say(IsAfterPlayer ? "flee_way" : IsAlone ? "catch_way" : "rob_way", metres);
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnDestroy() => _player?.OnChange -= UpdateCount;

    private void Say(string key, int metres)
    {
        if (_shownWay != key || _shownMetres != metres) way?.Value = key.Translate().Format(metres);
        way?.Color = IsAfterPlayer ? Angry : Inviting;
        (_shownWay, _shownMetres) = (key, metres);
    }

    /// <summary>Goes with the leader. Whether it is seen at the edge is up to the panel.</summary>
    public void Place()
    {
        OnScreen = true;
        if (_player?.Root is not { Object.IsDestroyed: false } root || ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is not { } camera) return;
        var seen = root.Position.From3DToUI(camera);
        Distance = Vector2.Distance(seen, new Vector2(0.5f));
        var place = EdgePlacement.Of(seen, Object.Parent!.Rect.Rect.Size, offsetDown, offsetUp, Lift, corner);
        // Bots get their names a moment after they appear.
        if (nick != null && nick.Value != _player.Nick) nick.Value = _player.Nick;
        OnScreen = place.OnScreen || _player.IsMine;
        if (OnScreen) Object.SetActive(true);
        if (_player.IsMine)
        {
            PlaceOwn(camera);
            Compare();
            return;
        }

        // What to do with him takes the place of his name.
        var isCall = place.OnScreen && (IsAlone || IsAfterPlayer);
        nick?.Object.SetActive(place.OnScreen && !isCall);
        if (OnScreen) way?.Object.SetActive(isCall);
        if (isCall) Say(IsAfterPlayer ? "flee_now" : "catch_now", 0);
        directionalArrow?.Object.SetActive(!place.OnScreen);
        rotator?.LocalEuler = new Vector3(0, 0, place.Angle);
        // The way stands where the arrow doesn't.
        way?.Object.Rect.AnchoredPosition = new Vector2(0, MathF.Abs(place.Angle) > 90 ? -WayLift : WayLift);
        Rect.AnchoredPosition = place.Position;
        Compare();
    }

    /// <summary>
    /// The player's own tag always points to his leader, who is hard to find in a large crowd. It bears his name until the match
    /// is under way, and later counts whom he wins from others.
    /// </summary>
    private void PlaceOwn(IMainCamera camera)
    {
        var leader = (_player!.ColliderInfo?.Model ?? _player.Object).Transform.Position + new Vector3(0, Waist, 0);
        var seen = leader.From3DToUI(camera);
        var ahead = (leader + ((_player.Controller as PController)?.Movement ?? Vector3.Zero)).From3DToUI(camera).Y - seen.Y;
        if (MathF.Abs(ahead) > Steep) _wantedBehind = ahead > 0 ? 1 : 0;
        var step = Round * World.Time.Delta;
        _behind += Math.Clamp(_wantedBehind - _behind, -step, step);
        var angle = _behind * MathF.PI;
        Rect.AnchoredPosition = (seen * Object.Parent!.Rect.Rect.Size) + new Vector2(MathF.Sin(angle) * Orbit, MathF.Cos(angle) * Orbit);
        directionalArrow?.Object.SetActive(true);
        rotator?.LocalEuler = new Vector3(0, 0, -angle / Angles.ToRadians);

        var raid = _player.Raid;
        var place = new Vector2(0, _behind > 0.5f ? -WayLift : WayLift);
        way?.Object.SetActive(raid > 1);
        nick?.Object.SetActive(raid <= 1 && _player.Shield);
        way?.Object.Rect.AnchoredPosition = place;
        nick?.Object.Rect.AnchoredPosition = place;
        if (raid > 1 && raid != _shownMetres) way?.Value = "+" + raid.ToString(CultureInfo.InvariantCulture);
        _shownMetres = raid;
    }

    private void Compare()
    {
        _pulse = MathF.Max(0, _pulse - (World.Time.Delta * 4));
        var size = OwnSize + (0.4f * _pulse);
        if (!_player!.IsMine && Own is { } own)
        {
            var isStronger = _player.CanRob(own);
            rim?.Color = isStronger ? Stronger : own.CanRob(_player) ? Weaker : Color.White;
            size = IsAfterPlayer ? 1.15f + (0.1f * MathF.Sin((float)World.Time.Now * 9)) : isStronger ? 1.1f : 0.9f;
        }

        Transform.LocalScale = new Vector3(size, size, 1);
    }
}
