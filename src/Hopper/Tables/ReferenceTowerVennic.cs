namespace Varnok;

/// <summary>Something that the player builds grade by grade.</summary>
public class ReferenceTowerVennic : Reference
{
    public ReferenceTowerGradesVennic grades = new();

    public ReferenceTowerGradesVennic Grades => grades;
}

public class ReferenceTowersVennic() : ReferenceTable<ReferenceTowerVennic>(ReferenceType.Towers);

/// <summary>A grade, with the price of the way to the next one.</summary>
public class ReferenceTowerGradeVennic : Reference
{
    public ReferencePriceResource price = new();

    public ReferencePriceResource Price => price;
}

public class ReferenceTowerGradesVennic() : ReferenceTable<ReferenceTowerGradeVennic>(ReferenceType.Towers);
