using System.Numerics;

namespace Varnok;

/// <summary>A place where units of a team appear.</summary>
public class Spawn : VelmoreBase
{
    public int team;

    public int Team
    {
        get => team;
        set => team = value;
    }

    /// <summary>Where the point was when it was created.</summary>
    public Vector3 Position { get; set; }

    private static RespawnController? Controller => ExtensionsBase.Instance(StaticType.RespawnController) as RespawnController;

    protected override void OnCreate() => Position = Transform.Position;

    protected override void OnStart() => Controller?.Register(this);

    protected override void OnDestroy() => Controller?.UnRegister(this);
}
