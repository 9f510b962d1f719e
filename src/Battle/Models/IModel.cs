using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Where a model is shown.</summary>
public enum ModelPointType
{
    ThirdPerson = 0,
    FirstPerson = 1,
    Shop = 2,
}

/// <summary>A unit, weapon or piece of clothing that is shown below a holder.</summary>
public interface IModel
{
    /// <summary>Place and angles that the model wants for whoever holds it.</summary>
    Vector3 ParentPosition { get; }
    Vector3 ParentEulerAngles { get; }

    Transform Transform { get; }

    /// <summary>Where hands and feet belong on the model.</summary>
    IIKElement[] IKElements { get; }

    /// <summary>How whoever holds the model moves; none keeps his own way.</summary>
    AnimatorController? Controller { get; }

    List<IIKElement> GetIKByType(IKType type);

    void SetParent(Transform? parent, ModelPointType pointType);

    void DestroySelf();
}

/// <summary>A weapon's model, with parts that come off.</summary>
public interface IWeaponModel : IModel
{
    Animator? Animator { get; }
    IModulesController? ModulesController { get; }
}
