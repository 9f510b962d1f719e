using Varnok.Engine;

namespace Varnok;

/// <summary>An upgrade that the player buys grade by grade and never loses.</summary>
public class ReferencePermanentBonus : ReferenceBonus, IFilled
{
    public BonusPlace place = BonusPlace.Shop;
    public ReferenceBonusGrades grades = new();

    /// <summary>How the grades' values read. A count also grows by one with each grade bought.</summary>
    public Metric metric;

    /// <summary>The grade from which the bonus counts as bought.</summary>
    [Saved("defaultGrade")]
    public long firstGrade;

    /// <summary>Lists show the bonus when this feature is open.</summary>
    public ReferenceGetter feature = new(ReferenceType.Features, "");

    public BonusPlace Place => place;

    public ReferenceBonusGrades Grades => grades;

    public Metric Metric => metric;

    public long FirstGrade => firstGrade;

    public ReferenceGetter Feature => feature;

    /// <summary>The grade at a place of the list.</summary>
    public ReferenceBonusGrade? GetGrade(long index) => index >= 0 && index < grades.items.Count ? grades.items[(int)index] : null;

    /// <summary>Appends a copy of the last grade.</summary>
    public void AddGrade()
    {
        grades.items.Add(grades.CreateItem());
        NameGrades();
        grades.Save(grades.Items);
    }

    public void OnFilled()
    {
        NameGrades();
        foreach (var grade in grades.items)
        {
            if (grade.icon.Length == 0) grade.icon = icon;
            if (grade.price.id.Length == 0) grade.price.id = grade.id + ".price";
            if (grade.price.category.Length == 0) grade.price.category = ReferenceBonusGrade.Category;
        }
    }

    /// <summary>All grades share one name and one description, which their level and value fill in.</summary>
    private void NameGrades()
    {
        for (var i = 0; i < grades.items.Count; i++)
        {
            var grade = grades.items[i];
            grade.name = Id + ".name";
            grade.description = Id + ".description";
            grade.level = i;
            grade.id = $"{Id}.grades.{i}";
        }
    }
}

/// <summary>The upgrades that last.</summary>
public class ReferencePermanentBonuses() : ReferenceTable<ReferencePermanentBonus>(ReferenceType.PermatentBonuses);
