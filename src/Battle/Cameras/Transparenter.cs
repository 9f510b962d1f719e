using Varnok.Engine;

namespace Varnok;

/// <summary>Makes see-through what stands in the way of a view. No game uses it.</summary>
public class Transparenter : Component
{
    private const float Reach = 400;
    private const int StepsBetweenLooks = 3;

    public LayerMask mask;

    /// <summary>From where one looks ahead.</summary>
    public Transform? origin;

    public BodyMaterial transparentMaterial = new() { color = new Color(1, 1, 1, 0.3f) };

    /// <summary>What a body gets back; without one, its own.</summary>
    public BodyMaterial? normalMaterial;

    private StageBody? _transparent;
    private BodyMaterial? _own;
    private int _frame;

    protected override void OnStart() => origin ??= Transform;

    protected override void OnPhysics()
    {
        if (++_frame % StepsBetweenLooks != 0 || origin == null) return;
        var body = World.Physics.Ray(origin.Position, origin.Forward, out var hit, Reach, mask, triggers: false) ? hit.Object.GetComponent<StageBody>() : null;
        if (body == _transparent) return;
        GiveBack();
        if (body == null) return;
        _own = BodyMaterial.Of(body);
        new BodyMaterial { color = transparentMaterial.color, palette = transparentMaterial.palette ?? _own.palette }.Apply(body);
        _transparent = body;
    }

    protected override void OnDisable() => GiveBack();

    private void GiveBack()
    {
        if (_transparent.Exists()) (normalMaterial ?? _own)?.Apply(_transparent);
        _transparent = null;
    }
}
