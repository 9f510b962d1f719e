namespace Varnok;

/// <summary>How far the player has built a tower.</summary>
public class DataTowerVennic : Data<ReferenceTowerVennic>
{
    /// <summary>Grades that are built; the next one is <see cref="CurrentGrade"/>.</summary>
    public long Level
    {
        get;
        // Below the ground, as a damaged file may say, nothing could be built any more.
        set => field = Math.Max(0, value);
    }

    /// <summary>The grade whose price comes next; at the top, the last one.</summary>
    public ReferenceTowerGradeVennic? CurrentGrade => Grades.Count == 0 ? null : Grades[(int)Math.Clamp(Level, 0, Grades.Count - 1)];

    public bool Max => Level >= Grades.Count;

    private List<ReferenceTowerGradeVennic> Grades => Reference?.grades.items ?? [];

    public bool Unlocked(ReferenceTowerGradeVennic grade) => grade.order <= CurrentGrade?.order;

    public bool Upgraded(ReferenceTowerGradeVennic grade) => grade.order < CurrentGrade?.order;

    /// <summary>The player has come so far, and can pay.</summary>
    public bool Available(ReferenceTowerGradeVennic grade, IPayer payer) => Unlocked(grade) && grade.price.Check(payer);

    /// <summary>Builds the next grade if the player can pay for it.</summary>
    public bool Upgrade(IPayer payer)
    {
        if (Max || CurrentGrade is not { } grade || !grade.price.Pay(payer)) return false;
        Level++;
        Send();
        return true;
    }

    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Level += (long)price.GetAmount(payer);
        Send();
        return base.Reward(price, payer, count);
    }
}

public class DataTowersVennic() : DataCollection<DataTowerVennic>(ReferenceType.Towers);
