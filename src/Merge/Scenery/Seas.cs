using Varnok.Engine;

namespace Varnok;

/// <summary>A sea: from which ship on it is sailed, and how it looks.</summary>
public sealed class Sea
{
    public long level;

    [ContentKey("text")]
    public string name = "";

    public Sprite? water;

    /// <summary>What lies in it, in the order of the places.</summary>
    public Sprite[] lands = [];

    /// <summary>Falls on these lands.</summary>
    public Color light = Color.White;
}

/// <summary>The better the best ship, the farther away the sea that the player sails.</summary>
public sealed class Seas : UIBase
{
    public List<Sea> seas = [];
    public Image? water;
    public Image[] places = [];

    private DataUnitsMerge? _units;
    private Sea? _shown;

    /// <summary>The level of the best ship that the player has had.</summary>
    public long Best => (_units ??= GetDatas<DataUnitsMerge>(ReferenceType.Units))?.MaxLevel ?? 0;

    public Sea Current => seas.FindLast(sea => sea.level <= Best) ?? seas[0];

    /// <summary>Nothing after the last one.</summary>
    public Sea? Next => seas.Find(sea => sea.level > Best);

    /// <summary>The sea that the best ship has just opened, or which ship opens the next one; empty after the last.</summary>
    public string News =>
        Current is var sea && sea.level == Best && sea != seas[0] ? "sea_new".Translate().Format(sea.name.Translate())
        : Next is { } next ? "sea_next".Translate().Format(next.level, next.name.Translate())
        : "";

    protected override void OnStart()
    {
        _units = GetDatas<DataUnitsMerge>(ReferenceType.Units);
        Follow(_units, Look);
        Look();
    }

    private void Look()
    {
        var sea = Current;
        if (sea == _shown) return;
        _shown = sea;
        water?.Sprite = sea.water;
        for (var i = 0; i < places.Length; i++)
        {
            places[i].Sprite = sea.lands[i];
            places[i].Color = sea.light;
        }
    }
}
