using System.Numerics;

namespace Varnok.UI.PENTRIX;

/// <summary>Lets a creature that a merge or a purchase has sent into another epoch fly to the link of that epoch.</summary>
public class PanelSlotsMover : UIBase, ISubscriber
{
    private readonly Dictionary<long, ItemLevelLink> _links = [];

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.EntitiesInited && parameters.Get<ItemLevelLink>() is { } link) _links[link.EpochNumber] = link;
        if (message == Message.IncomeCollected && !parameters.Get<bool>()) MoveItemToLink(parameters.Get<long>(), parameters.Get<Vector3>(), parameters.Get<ReferenceUnit>());
    }

    public void MoveItemToLink(long epochNumber, Vector3 place, ReferenceUnit? unit)
    {
        if (unit == null || !_links.TryGetValue(epochNumber, out var link)) return;
        UIItemType.ItemMover.Create<ItemMover>(Rect, unit.GetIcon())?.MoveTo(epochNumber, place, link.Transform.Position);
    }

    public override void Init()
    {
        base.Init();
        Listen(StaticType.UI);
    }
}
