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

/// <summary>
/// The better the best ship, the farther away the sea that the player sails. Each new one brings golden boxes and a grade of a
/// bonus that lasts.
/// </summary>
public sealed class Seas : UIBase
{
    private const int GoldenBoxes = 3;
    private const int Gold = 1;

    public List<Sea> seas = [];
    public Image? water;
    public Image[] places = [];

    [ContentKey("row")]
    public string bonusId = "permanentBonus.seas";

    private DataUnitsMerge? _units;
    private DataPermanentBonus? _bonus;
    private Sea? _shown;

    /// <summary>The level of the best ship that the player has had.</summary>
    public long Best => (_units ??= GetDatas<DataUnitsMerge>(ReferenceType.Units))?.MaxLevel ?? 0;

    public Sea Current => seas.FindLast(sea => sea.level <= Best) ?? seas[0];

    /// <summary>Nothing after the last one.</summary>
    public Sea? Next => seas.Find(sea => sea.level > Best);

    /// <summary>Which ship opens the next sea, and what it brings; empty after the last.</summary>
    public string Ahead => Next is { } next ? "sea_next".Translate().Format(next.level, next.name.Translate(), Gain(next), GoldenBoxes) : "";

    /// <summary>The sea that the best ship has just opened, or else the one ahead.</summary>
    public string News =>
        Current is var sea && sea.level == Best && sea != seas[0] ? "sea_new".Translate().Format(sea.name.Translate(), Gain(sea), GoldenBoxes)
        : Ahead;

    protected override void OnStart()
    {
        _units = GetDatas<DataUnitsMerge>(ReferenceType.Units);
        _bonus = GetData<DataPermanentBonus>(ReferenceType.PermatentBonuses, bonusId);
        Follow(_units, Look);
        Look();
    }

    /// <summary>What a sea adds to the income, in percent.</summary>
    private double Gain(Sea sea)
    {
        var grade = seas.IndexOf(sea);
        return Math.Round((Earning(grade) - Earning(grade - 1)) * 100);

        float Earning(int level) => _bonus?.Reference?.GetGrade(level)?.settings[SettingName.Earning].current ?? 0;
    }

    private void Welcome(int reached)
    {
        if (_bonus == null || _bonus.Grade >= reached) return;
        _bonus.Grade = reached;
        _bonus.Send();
        for (var i = 0; i < GoldenBoxes; i++) CaseGenerator?.AddToQueue(Gold);
    }

    private void Look()
    {
        var sea = Current;
        if (sea == _shown) return;
        _shown = sea;
        Welcome(seas.IndexOf(sea));
        water?.Sprite = sea.water;
        for (var i = 0; i < places.Length; i++)
        {
            places[i].Sprite = sea.lands[i];
            places[i].Color = sea.light;
        }
    }
}
