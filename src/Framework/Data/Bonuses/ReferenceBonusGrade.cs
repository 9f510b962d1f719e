namespace Varnok;

/// <summary>One grade of a permanent bonus.</summary>
public class ReferenceBonusGrade : Reference
{
    /// <summary>Under which name the purchases are counted.</summary>
    public const string Category = "shop_others";

    /// <summary>The grade's place in its bonus, from 0.</summary>
    [Saved("grade")]
    public long level;

    /// <summary>What it costs to reach this grade.</summary>
    public ReferencePriceResource price = new() { category = Category };

    /// <summary>The values that hold while this is the current grade.</summary>
    public Settings settings = new();

    public ReferenceBonusGrade() => type = ReferenceType.BonusGrades;

    /// <summary>The translated name with the level.</summary>
    public override string Name
    {
        get => name.Translate().Format(level);
        set => name = value;
    }

    /// <summary>The translated description with the first value in percent.</summary>
    public override string Description
    {
        get => DescriptionSimple.Format(settings.list is [var first, ..] ? first.ToPercent() : "0");
        set => description = value;
    }

    public string DescriptionSimple
    {
        get => description.Translate();
        set => description = value;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        if (string.IsNullOrEmpty(price.category)) price.category = Category;
        icon = $"UI/Icons/PermanentBonuses/{id.Replace('.', '_')}_icon";
    }
}
