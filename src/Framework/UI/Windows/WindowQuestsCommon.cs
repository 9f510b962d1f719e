/*
 * Builds the quest items once, at the first showing that finds both a root and the quest data;
 * later showings only initialize those same items again.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The list of the player's quests.</summary>
public class WindowQuestsCommon : Window
{
    /// <summary>Where the quests are put.</summary>
    public RectTransform? root;

    private List<IUIItem>? _items;
    private DataQuests? _dataQuests;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        // While the root or the data is missing, _items stays null, so the next showing tries
        // again.
        if (_items != null) _items.ForEach(static item => item.Initialize());
        else if (root != null && _dataQuests != null) _items = DrawItems<IUIItem>(root, _dataQuests, UIItemType.ItemQuest);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _dataQuests = GetDatas<DataQuests>(ReferenceType.Quests);
    }
}
