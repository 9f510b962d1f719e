using System.Globalization;

namespace Varnok.LORRISH;

/// <summary>
/// The grades that bonuses without an end offer: from the present one on, with prices that grow by powers of ten. A grade
/// costs and brings the same from wherever the row begins.
/// </summary>
internal static class BonusGrades
{
    private const string Gold = "resources.gold";
    private const string Seeds = "resources.seeds";
    private const string Gems = "resources.gems";

    /// <summary>Multiplies all gold.</summary>
    public static IEnumerable<ReferenceBonusGrade> Profits(ReferencePermanentBonus bonus, long from, int count)
    {
        for (var i = from; i <= from + count; i++)
            yield return Grade(bonus, i, Gold, i == 0 ? 0 : 5 * Ten((6 * i) + 4), (SettingName.Earning, Math.Pow(2, i) - 1));
    }

    /// <summary>Makes seeds worth more; there are just three to buy.</summary>
    public static IEnumerable<ReferenceBonusGrade> SeedsWorth(ReferencePermanentBonus bonus)
    {
        double[] weights = [0, 1, 3, 5];
        double[] counts = [0, 1, 2, 2];
        for (var i = 0; i < weights.Length; i++)
            yield return Grade(bonus, i, Gold, i == 0 ? 0 : 5 * Ten((6 * i) + 13), (SettingName.Weight, weights[i]), (SettingName.Count, counts[i]));
    }

    /// <summary>Triples the gold of one plot.</summary>
    public static IEnumerable<ReferenceBonusGrade> SlotProfits(ReferencePermanentBonus bonus, long from, int count, double start)
    {
        for (var i = from; i <= from + count; i++)
        {
            var price = i switch { 0 => 0, 1 => start, _ => start * Ten((3 * i) + 4) };
            yield return Grade(bonus, i, Gold, price, (SettingName.Earning, Math.Pow(3, i) - 1), (SettingName.Count, 3));
        }
    }

    /// <summary>Makes seeds worth twice as much, for seeds.</summary>
    public static IEnumerable<ReferenceBonusGrade> SeedsPercent(ReferencePermanentBonus bonus, long from, int count)
    {
        for (var i = from; i <= from + count; i++)
        {
            var price = i switch { 0 => 0, 1 => 100, _ => Ten((5 * i) - 7) };
            yield return Grade(bonus, i, Seeds, price, (SettingName.Weight, Math.Pow(2, i)), (SettingName.Count, Math.Min(i, 2)));
        }
    }

    /// <summary>Multiplies all gold, for seeds: by 3, 4, 2, 5 and 3 in turn. Every fifth place of the plan has no grade.</summary>
    public static IEnumerable<ReferenceBonusGrade> SeedsProfits(ReferencePermanentBonus bonus, long from, int count)
    {
        double[] multiples = [0, 3, 12, 24, 120];
        double[] steps = [0, 3, 4, 2, 5];
        var level = from;
        var first = from <= 5 ? from : from + ((from - 2) / 4);
        for (var i = first; i <= first + count; i++)
        {
            var place = (i - 1) % 5;
            if (i >= 2 && place == 0) continue;
            var price = i switch { 0 => 0, 1 => 10, _ => Ten(i + 2) };
            var (earning, step) = i switch
            {
                0 => (0, 0),
                1 => (2, 3),
                _ => ((3 * Math.Pow(120, (i - 1) / 5) * multiples[place]) - 1, steps[place]),
            };
            yield return Grade(bonus, level++, Seeds, price, (SettingName.Earning, earning), (SettingName.Count, step));
        }
    }

    /// <summary>Stays for ever, for gems.</summary>
    public static IEnumerable<ReferenceBonusGrade> Permanent(ReferencePermanentBonus bonus, long from)
    {
        for (var i = from; i <= from + 1; i++)
        {
            yield return Grade(bonus, i, Gems, i == 0 ? 0 : 550, (SettingName.Earning, i == 0 ? 0 : (3 * i) - 1),
                (SettingName.Count, i == 0 ? 1 : 3), (SettingName.Mass, i <= 1 ? 1 : (3 * i) - 3));
        }
    }

    private static double Ten(long power) => Math.Pow(10, power);

    private static ReferenceBonusGrade Grade(ReferencePermanentBonus bonus, long level, string resource, double amount, params (SettingName Name, double Value)[] values)
    {
        var grade = new ReferenceBonusGrade
        {
            id = string.Create(CultureInfo.InvariantCulture, $"{bonus.Id}.grade.{level}"),
            name = bonus.name,
            description = bonus.description,
            icon = bonus.icon,
            level = level,
        };
        grade.price.id = grade.id + ".price";
        grade.price.resourceId = resource;
        grade.price.amount = amount;
        foreach (var (name, value) in values)
        {
            var limited = (float)Math.Min(value, float.MaxValue);
            grade.settings.Set(name, new Clamper(limited, limited, limited));
        }

        return grade;
    }
}
