using Varnok.Engine;
using Varnok.UI.PENTRIX;

namespace Varnok;

/// <summary>Lets the player choose the branch that the creatures of an epoch take.</summary>
public class WindowTreeSelectionPentrix : Window
{
    public RectTransform? selectionPlacers;
    public Text? words;

    [ContentKey("text")]
    public string wordsKey = "branch_text";

    /// <summary>For who has come to the end, and no longer has to wait for the other family.</summary>
    [ContentKey("text")]
    public string freeKey = "branch_text_free";

    private readonly List<ItemUnitSelectorPentrix> _selectors = [];

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (selectionPlacers == null || parameters.Get<List<DataUnitPentrix>>() is not { } units) return;
        words?.Value = (units is [{ Reference: { } row }, ..] && ItemUnitPentrix.IsFreeAgain(row.epoch) ? freeKey : wordsKey).Translate();
        var (target, dragged) = (parameters.Get<ItemUnitPentrix>(), parameters.Get<ItemUnitPentrix>(1));
        for (var i = 0; i < Math.Max(units.Count, _selectors.Count); i++)
        {
            if (i >= _selectors.Count)
            {
                if (UIItemType.ItemUnitSelector.Create<ItemUnitSelectorPentrix>(selectionPlacers, units[i], target, dragged) is { } selector) _selectors.Add(selector);
                continue;
            }

            _selectors[i].Object.SetActive(i < units.Count);
            if (i < units.Count) _selectors[i].UpdateItem(units[i], target, dragged);
        }
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.SelectBranch && OnScreen) Close();
    }
}
