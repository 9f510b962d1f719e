namespace Varnok;

/// <summary>What improves a department.</summary>
public class ReferenceUpgrade : Reference
{
    public Settings settings = new();

    public ReferenceUpgrade() { }

    public ReferenceUpgrade(JsonMap? dictionary) => Deserealize(dictionary);

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        settings.Deserealize(dictionary.Extract<JsonMap>("settings"));
    }
}

/// <summary>The upgrades of a department.</summary>
public class ReferenceUpgrades() : ReferenceTable<ReferenceUpgrade>(ReferenceType.Department);
