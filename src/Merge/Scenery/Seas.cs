using Varnok.Engine;

namespace Varnok;

/// <summary>A sea: from which ship on it is sailed, and how it looks.</summary>
public sealed class Sea
{
    public long level;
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

    protected override void OnStart()
    {
        _units = GetDatas<DataUnitsMerge>(ReferenceType.Units);
        Follow(_units, Look);
        Look();
    }

    private void Look()
    {
        var best = _units?.MaxLevel ?? 0;
        var sea = seas.FindLast(sea => sea.level <= best) ?? seas[0];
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
