using System.Numerics;

namespace Varnok;

/// <summary>How a model lies in one kind of holder.</summary>
public class ModelPointSettings
{
    public string name = "ThirdPerson";
    public ModelPointType type;
    public Vector3 localPosition;
    public Vector3 localEuler;

    public ModelPointType Type => type;
    public Vector3 LocalPosition => localPosition;
    public Vector3 LocalEuler => localEuler;
}
