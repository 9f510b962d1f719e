using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A creature. Those of one level may belong to different branches; which of them the player's merges lead to follows from
/// the branch that was chosen for their epoch.
/// </summary>
public class ReferenceUnitPentrix : ReferenceUnit
{
    private const string Gems = "resources.pentrix.gems";
    private const long LevelUpPause = 90;

    /// <summary>Empty for a creature of all branches.</summary>
    public string branch = "branch_tech";

    public long epoch;

    /// <summary>Seconds between two earnings: a time between the least and the longest is drawn.</summary>
    [NotSaved]
    public Clamper earningTimer = new(2, 3, 3);

    /// <summary>The chance that a tap makes the creature generous for a while.</summary>
    [NotSaved]
    public Clamper boostProbability = new(0, 0.05f, 1);

    /// <summary>What a tap brings then, as a factor,</summary>
    [Saved("earningBoostBonus")]
    public double boostBonus = 2;

    /// <summary>and for how many seconds.</summary>
    [Saved("earningBoostTime")]
    public double boostTimer = 3;

    /// <summary>The rows that a merge of two of these can lead to, one for each branch. Without any it is the next level.</summary>
    [NotSaved]
    [ContentKey("row")]
    public List<string> nextUnitsId = [];

    private Dictionary<string, ReferenceUnitPentrix>? _nextUnits;

    public override DataUnitPentrix? Data => base.Data as DataUnitPentrix;

    /// <summary>Every branch with the creature that it leads to.</summary>
    public Dictionary<string, ReferenceUnitPentrix> NextUnits => _nextUnits ??= FindNextUnits();

    /// <summary>What two of these merge into in the branch that the player has chosen; nothing at the end of the last epoch.</summary>
    public override ReferenceUnitPentrix? NextUnit
    {
        get
        {
            if (NextUnits.Count == 0 || Data is not { } data) return null;
            return NextUnits.GetValueOrDefault(data.DataEpoch?.Branch ?? "") ?? NextUnits.GetValueOrDefault(branch) ?? (NextUnits.Count == 1 ? NextUnits.Values.First() : null);
        }
    }

    public override ReferenceUnit? LevelUpUnit => NextUnit;

    public override IPrice GetPrice(IPayer payer)
    {
        if (payer.GetDatas<DataUnitsMerge>(ReferenceType.Units)?.CurrentAdsUnit == level && priceAds.Check(payer)) return priceAds;
        return requirementGoldPrice.Check(payer) ? price : priceInGems;
    }

    /// <summary>The picture follows from level and branch, counted from 0 as the ids are.</summary>
    public override void OnFilled()
    {
        base.OnFilled();
        var number = (level - 1).ToString(CultureInfo.InvariantCulture);
        icon = "UI/Icons/Units/unit." + (branch.Length > 0 ? $"{number}.{branch}" : number);
        levelOnUpgrade = level + 1;
        priceLevelUpAds.requirement.seconds = LevelUpPause;
        priceInGems.resourceId = priceLevelUpInGems.resourceId = Gems;
        if (!settings.Contains(SettingName.Speed)) settings.Set(SettingName.Speed, new Clamper(1, 1, 1));
    }

    public override string GetIcon(string type = "", string quality = "") => Icon;

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["earningTimer"] = earningTimer.max;
        dictionary["earningBoostProbability"] = (double)boostProbability.current;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        boostProbability.current = (float)dictionary.Extract<double>("earningBoostProbability");
        earningTimer.max = dictionary.Extract<float>("earningTimer");
        earningTimer.min = earningTimer.max / 2;
        settings.Remove(SettingName.Cooldown);
        settings.Remove(SettingName.Discount);
        _nextUnits = null;
        if (level == -1 || branch.Length == 0) return;
        // What is named and exists stays: the last creature of a branch leads into an epoch without branches.
        if (nextUnitsId.Count == 0) nextUnitsId.Add("");
        if (nextUnitsId is [var only] && Table?.ItemsDict.ContainsKey(only) != true)
            nextUnitsId[0] = string.Create(CultureInfo.InvariantCulture, $"pentrix.units.{level}.{branch}");
    }

    private static ReferenceUnitsPentrix? Table => ExtensionsBase.GetRefs<ReferenceUnitsPentrix>(ReferenceType.Units);

    private Dictionary<string, ReferenceUnitPentrix> FindNextUnits()
    {
        var found = new Dictionary<string, ReferenceUnitPentrix>();
        if (Table is not { } table) return found;
        if (nextUnitsId.Count == 0)
        {
            if (table.ItemsByLevel.GetValueOrDefault(level + 1) is { } next) nextUnitsId.Add(next.Id);
            else Log.Info($"Next level not found: {Id}: {level + 1}");
        }

        foreach (var id in nextUnitsId)
            if (table.GetRef<ReferenceUnitPentrix>(id) is { } next) found[next.branch] = next;
        return found;
    }
}
