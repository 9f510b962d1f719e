/*
 * Throws a unit's parts about on a Destroy message and puts them back on Respawn. OnStart
 * subscribes to the unit's HitPointsSystem and leaves a marker beside each part, and Reaction
 * walks parts and markers by the same index. A flown part changes its parent, layer, collider and
 * body, and Restore turns these back.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.EFFECTS;

/// <summary>Blows the parts of a unit apart when it dies, and puts them back when it returns.</summary>
public class Detonator : VelmoreBase, ISubscriber
{
    private const float Mass = 300;
    private const float Force = 150000;
    private const float Reach = 10;
    private const float Scatter = 3;
    private const float Spin = 300000;

    public Collider[] parts = [];

    /// <summary>Chance of each part to fly off.</summary>
    public float probability = 1;

    /// <summary>Marks where each part belongs.</summary>
    private Transform[] _baseTransforms = [];

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message is not (Message.Destroy or Message.Respawn)) return;
        // Runs over the markers, so a message that comes before OnStart has filled them does
        // nothing.
        for (var i = 0; i < _baseTransforms.Length; i++)
        {
            if (!parts[i].Exists()) continue;
            if (message == Message.Respawn) Restore(parts[i], _baseTransforms[i]);
            else if (World.Random.Value <= probability) Detonate(parts[i]);
        }
    }

    protected override void OnStart()
    {
        GetComponent<HitPointsSystem>()?.AddSubscriber(this);
        // The marker shares the part's parent, so it keeps both the parent and the local pose
        // while the part is away.
        _baseTransforms = Array.ConvertAll(parts, static part =>
        {
            var marker = new SceneObject($"{part.Object.Name} Base", part.Object.Parent).Transform;
            (marker.LocalPosition, marker.LocalRotation) = (part.Transform.LocalPosition, part.Transform.LocalRotation);
            return marker;
        });
    }

    /// <summary>Loose parts lie below a service that outlives the scene, and would lie in the next one.</summary>
    protected override void OnDestroy()
    {
        foreach (var part in parts)
            if (part.Exists()) part.Object.Destroy();
    }

    private void Detonate(Collider part)
    {
        part.Enabled = true;
        // Without the parent's movement the body can fly freely; with no Effects service the part
        // gets no parent.
        part.Object.SetParent(VelmoreBase.Effects?.Container.Object);
        MoveTo(part, "Parallel");
        var body = part.Object.GetOrAdd<Body>();
        body.Mass = Mass;
        // The centre lies up to 3 units from the unit's own position, so parts fly differently
        // each time.
        body.AddExplosion(Force, Transform.Position + (World.Random.InBall() * Scatter), Reach, kind: ForceKind.Force);
        body.AddTorque(World.Random.InBall() * Spin, ForceKind.Impulse);
    }

    private void Restore(Collider part, Transform marker)
    {
        part.Enabled = false;
        // The parent comes first, because the marker's local pose only fits under that parent.
        part.Object.SetParent(marker.Object.Parent);
        (part.Transform.LocalPosition, part.Transform.LocalRotation) = (marker.LocalPosition, marker.LocalRotation);
        part.GetComponent<Body>()?.DestroyComponent();
        MoveTo(part, "Unit_Ally");
    }

    private void MoveTo(Collider part, string layer)
    {
        if (World.Layers.Has(layer)) part.Object.SetLayer(World.Layers.Index(layer));
    }
}
