using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The player's rank in this battle, and a mark for each opponent who leads to the next one.</summary>
public class WindowBattleRankSystem : Window
{
    /// <summary>What holds the marks.</summary>
    public Transform? grid;

    public Text? level;

    /// <summary>How many opponents it still takes to the next one.</summary>
    public Text? next;

    private IItemFrag[] _items = [];
    private int _rank;
    private int _left;

    public override void Init()
    {
        base.Init();
        SetFrags(0, ExtensionsBase.Instance<BattleRankSystem>(StaticType.BattleRankSystem)?.GetData() ?? 0);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.FragUp) SetFrag(parameters.Int() - 1);
        // The account's ranks are told by the same word, without numbers.
        else if (message == Message.TranslateAll) Tell();
        else if (message == Message.RankUp && parameters.Get<int?>() is { } rank) SetFrags(rank, parameters.Get<int>(1));
    }

    public void SetFrags(int lev, int frags)
    {
        foreach (var item in _items) item.DestroySelf();
        _items = grid == null ? [] : [.. Enumerable.Range(0, Math.Max(0, frags)).Select(_ => UIItemType.ItemFrag.Create(grid)).OfType<IItemFrag>()];
        (_rank, _left) = (lev, _items.Length);
        Tell();
    }

    private void Light(int frag)
    {
        _items[frag].On(true);
        _left = _items.Length - frag - 1;
        Tell();
    }

    private void Tell()
    {
        level?.Value = $"{"iLevel".Translate()} {_rank}";
        next?.Value = _left > 0 ? "medal_next".Translate().Format(_left) : "";
    }

    public void SetFrag(int frag)
    {
        if (frag >= 0 && frag < _items.Length) Light(frag);
        else Log.Error($"{Object.Name} to more frags! {_items.Length}/{frag}", this);
    }
}
