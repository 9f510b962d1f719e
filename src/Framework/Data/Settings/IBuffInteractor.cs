namespace Varnok;

/// <summary>Takes impacts on behalf of a unit or a weapon.</summary>
public interface IBuffInteractor
{
    BuffInteractorType Type { get; }

    void Interact(IImpact impact);
}
