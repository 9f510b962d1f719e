namespace Varnok;

/// <summary>Keeps the values in the preferences of this device.</summary>
public sealed class PrefsSaves : Saves
{
    public override void Save() => Parameters.ForEach(parameter => parameter.SaveToSystem());

    public override void Load() => Parameters.ForEach(parameter => parameter.LoadFromSystem());
}
