using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>The land that a level leads through: what stands beside its roads, who drives there, and what the sky brings.</summary>
public class Land : Component
{
    /// <summary>Where passengers wait and live, if they don't do so as everywhere.</summary>
    public Template[] buildings = [];

    /// <summary>Stand behind a crossing.</summary>
    public Template[] houses = [];

    /// <summary>Lie before it, and low.</summary>
    public Template[] yards = [];

    public Template[] trees = [];

    /// <summary>Cars on all roads that have none of their own.</summary>
    public Template[] cars = [];

    /// <summary>Goes where the player goes.</summary>
    public Template? weather;
}
