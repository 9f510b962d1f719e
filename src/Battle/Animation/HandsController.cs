using Varnok.Engine;

namespace Varnok;

/// <summary>Makes the hands that a first-person view shows.</summary>
public class HandsController : Component
{
    public Transform? point;
    public string path = "Models/Hands/HandsMilitary";

    protected override void OnStart() => World.Resources.Load<Template>(path)?.Create(point?.Object);
}
