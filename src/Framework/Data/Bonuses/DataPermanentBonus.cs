using Varnok.Engine;

namespace Varnok;

/// <summary>Which grade of a permanent bonus the player has.</summary>
public class DataPermanentBonus : Data<ReferencePermanentBonus>
{
    /// <summary>Set it to change the grade without telling anybody. -1 reads like grade 0 and makes that one the next to buy.</summary>
    public long Grade { get; set; }

    public ReferenceBonusGrade? CurrentGrade
    {
        get
        {
            var grade = GetGrade(Math.Max(Grade, 0));
            if (grade == null) Log.Error($"Try to get empty Grade with key {Grade} from ReferenceBonusGrade {ReferenceId}");
            return grade;
        }
    }

    public ReferenceBonusGrade? NextGrade => GetGrade(Grade + 1);

    public ReferenceBonusGrade? PrevGrade => GetGrade(Grade - 1);

    /// <summary>How many grades can still be bought.</summary>
    public long GradesLeft => Reference?.Grades.items is [.., var last] ? last.level - Grade : 0;

    public bool IsBought => Grade >= (Reference?.FirstGrade ?? 0);

    public override bool Draw
    {
        get
        {
            if (!base.Draw) return false;
            return string.IsNullOrEmpty(Reference!.Feature.ReferenceId) || VelmoreBase.Profile is not { } profile
                || Reference.Feature.GetData<DataFeature>() is not { } feature || feature.Opened(profile);
        }
    }

    /// <summary>The current grade's value of a setting.</summary>
    public override float GetBonus(SettingName name) => CurrentGrade?.settings[name].current ?? 0;

    /// <summary>Pays for the next grade and takes it.</summary>
    public virtual bool Buy(IPayer payer)
    {
        if (NextGrade is not { } bought || !bought.price.Pay(payer)) return false;
        var before = Grade >= 0 ? CurrentGrade : null;
        Grade++;
        // Counts go on from what the player has, whatever the design says of the grade.
        if (Reference?.Metric == Metric.Count && Grade > 1 && before != null)
            bought.settings[SettingName.Count].current = before.settings[SettingName.Count].current + 1;
        VelmoreBase.Analytics?.SendEvent("buy_bonus", new() { ["bonus_id"] = ReferenceId, ["grade"] = Grade });
        Send();
        return true;
    }

    /// <summary>Gives grades as a reward.</summary>
    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Grade += (long)price.GetAmount(payer, 1);
        Send();
        return true;
    }

    private ReferenceBonusGrade? GetGrade(long level) => Reference?.Grades.ItemsByLevel.GetValueOrDefault(level);
}

/// <summary>The player's permanent bonuses.</summary>
public class DataPermanentBonuses() : DataCollection<DataPermanentBonus>(ReferenceType.PermatentBonuses);
