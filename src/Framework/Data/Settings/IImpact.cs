namespace Varnok;

/// <summary>A change of the live values of a unit or a weapon.</summary>
public interface IImpact
{
    /// <summary>Starts the change on the first settings table among the parameters.</summary>
    void Begin(params object?[] parameters);

    void Apply();

    void End();
}
