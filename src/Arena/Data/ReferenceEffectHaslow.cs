namespace Varnok;

/// <summary>An effect that the player chooses for his group.</summary>
public class ReferenceEffectHaslow : ReferenceObjectHaslow
{
    [NotSaved]
    [EffectSelector]
    public int effectId = -1;

    public ReferenceEffectHaslow() => type = ReferenceType.Effects;

    public int EffectId => effectId;

    public override void OnFilled()
    {
        base.OnFilled();
        if (icon.Length == 0) icon = "UI/Icons/Effects/" + id;
    }
}

/// <summary>The effects to choose from.</summary>
public class ReferenceEffectsHaslow() : ReferenceTable<ReferenceEffectHaslow>(ReferenceType.Effects);
