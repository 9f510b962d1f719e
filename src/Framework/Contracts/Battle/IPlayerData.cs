namespace Varnok;

/// <summary>What a hazard needs of a unit that touches it.</summary>
public interface IPlayerData
{
    /// <summary>The unit dies by its own fault.</summary>
    void Suicide();
}
