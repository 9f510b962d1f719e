using Varnok.Engine;

namespace Varnok.DIRKON;

/// <summary>A look of the ball. What a row leaves out follows from its id.</summary>
public class ReferenceUnitDirkon : Reference, IFilled
{
    public ReferencePriceResource price = new();

    /// <summary>Owned and chosen from the start.</summary>
    public bool isDefault;

    public bool IsDefault => isDefault;

    public void OnFilled()
    {
        if (prefab.Length == 0) prefab = "Prefabs/Units/" + id;
        if (name.Length == 0) name = id + ".name";
        if (icon.Length == 0) icon = id + ".icon";
        price.id = id + ".price";
    }
}

public class ReferenceUnitsDirkon() : ReferenceTable<ReferenceUnitDirkon>(ReferenceType.Units)
{
    /// <summary>A row for the end of the table.</summary>
    public override IReference? CreateItem(JsonMap dictionary)
    {
        var unit = base.CreateItem(dictionary) as ReferenceUnitDirkon;
        unit?.order = items.Count;
        return unit;
    }
}
