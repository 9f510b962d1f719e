using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Says what a unit still asks for that the player looks at.</summary>
public class WindowLock : Window
{
    public Text? label;

    /// <summary>How much of the way is done.</summary>
    public Image? way;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.EntityUpdated && parameters.Get<Unit>() is { } unit) Tell(unit);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.CurrentUnit is { } unit) Tell(unit);
    }

    private void Tell(Unit unit)
    {
        Show(unit.State == ItemShopState.Locked && pages.Contains(UI?.CurrentPage ?? Page.None));
        var points = unit.Cost.GetCost(ValutaName.Point);
        label?.Value = string.Format(DeviceText.Culture, "iUnlock".Translate(), $"i{ValutaName.Point}".Translate(), points < 0 ? "" : ((double)points).ToFormatNumberSimple(), Math.Max(0.0, points - Unit.Experience).ToFormatNumberSimple()).Trim();
        way?.FillAmount = points > 0 ? (float)Math.Clamp(Unit.Experience / points, 0, 1) : 0;
    }
}
