using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A tag over each leader, and one that leads to the nearest power-up.</summary>
public class PanelContextPlayers : UIBase, ISubscriber
{
    public Transform? root;

    private readonly Dictionary<int, IUIItem> items = [];

    public string Description
    {
        get => "PanelContextPlayers";
        set => Object.Name = value;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Connected && parameters.Get<PlayerHaslow>() is { } player) Add(player);
        else if (message == Message.Disconnected && items.Remove(parameters.Int(), out var item)) item.DestroySelf();
    }

    protected override void OnStart() => ExtensionsBase.AddSubscriber(StaticType.UI, this);

    protected override void OnDestroy() => ExtensionsBase.RemoveSubscriber(StaticType.UI, this);

    private void Add(PlayerHaslow player)
    {
        if (root == null || UIItemType.ItemContextPlayer.Create(root, player) is not { } item) return;
        items[player.Team] = item;
        if (player.IsMine) UIItemType.ItemNearBonus.Create(root, player);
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
    public Image? pointsBG;
    public Image? directionalArrow;
    public Image? rankIcon;
    public RectTransform? rotator;

    private PlayerHaslow? player;

    public UIItemType ItemType => UIItemType.ItemContextPlayer;

    public void Initialize(params object?[] parameters)
    {
        player = parameters.Get<PlayerHaslow>();
        if (player == null) return;
        Object.Name = player.Object.Name;
        nick?.Value = player.Nick;
        pointsBG?.Color = player.Color;
        directionalArrow?.Color = player.Color;
        rankIcon.Show(player.Rank?.Icon);
        player.OnChange += UpdateCount;
        UpdateCount();
    }

    public void UpdateCount() => count?.Value = player!.Count.ToString(CultureInfo.InvariantCulture);

    public void DestroySelf() => Object.Destroy();

    protected override void OnDestroy() => player?.OnChange -= UpdateCount;

    protected override void OnFrame()
    {
        if (player?.Root is not { Object.IsDestroyed: false } root || ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is not { } camera) return;
        var place = EdgePlacement.Of(root.Position.From3DToUI(camera), Object.Parent!.Rect.Rect.Size, offsetDown, offsetUp, Lift);
        // Bots get their names a moment after they appear.
        if (nick != null && nick.Value != player.Nick) nick.Value = player.Nick;
        nick?.Object.SetActive(place.OnScreen);
        directionalArrow?.Object.SetActive(!place.OnScreen);
        rotator?.LocalEuler = new Vector3(0, 0, place.Angle);
        Rect.AnchoredPosition = place.Position;
    }
}
