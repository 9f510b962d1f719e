using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The player's line of main weapons, with a slot for each place.</summary>
public class WindowGuns : Window
{
    /// <summary>What the slots hang below.</summary>
    public Transform? gunsScroller;

    /// <summary>The most slots that are shown; there are never more than the player has.</summary>
    public int slotsCount;

    public override string Description
    {
        get => $"[WindowGuns] {Object.Name}";
        set => Object.Name = value;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (gunsScroller == null) return;
        var places = ExtensionsBase.Instance<IStackController>(StaticType.StackController)?.StackBase.Count ?? 0;
        // The first one stays filled: behind an empty place nothing is taken along.
        for (var place = 0; place < Math.Min(slotsCount, places); place++)
            UIItemType.ItemWindowSelectItem.Create(gunsScroller, place, ItemShopType.ItemPrimary, WeaponSlot.Primary, place > 0, true, true);
    }
}
