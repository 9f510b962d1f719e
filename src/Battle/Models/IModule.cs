using Varnok.Engine;

namespace Varnok;

/// <summary>The place of a part on a weapon.</summary>
public enum ModuleSlot
{
    None = 0,
    Cage = 1,
    Muzzle = 2,
    Butt = 3,
    Zevier = 4,
    Bolt = 5,
}

/// <summary>A part of a weapon that a hand can take off.</summary>
public interface IModule
{
    /// <summary>The hand's point goes to the part before it takes it.</summary>
    bool MovePointToModule { get; }

    Transform? CurrentTransform { get; }

    /// <summary>How the part lies in the hand; none: as it was.</summary>
    Transform? HandPointPattern { get; }

    /// <summary>Puts the part below a point; without one, back onto the weapon.</summary>
    void PutIntoPoint(Transform? point);
}

public interface IModulesController
{
    IModule? GetModule(ModuleSlot slot);
}
