namespace Varnok.Engine;

/// <summary>An object that completes itself when content has set its fields: with names and ids that follow from others.</summary>
public interface IFilled
{
    /// <summary>Called after the fields are set. What lies inside the object has been filled before.</summary>
    void OnFilled();
}
