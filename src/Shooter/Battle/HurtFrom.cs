/*
 * Points an arc at whoever last hit the player. Reaction keeps the attacker and starts the time,
 * and OnFrame fades the arc and turns it, so it follows both as they move.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>An arc about the middle of the screen, on the side from which the player is hit. It follows whoever has done it.</summary>
public class HurtFrom : Panel
{
    private const float Seconds = 2;

    public Image? image;

    private Transform? _attacker;
    private float _left;

    public override void Reaction(Message message, object?[] parameters)
    {
        // Only hits taken from another player count; a new one replaces the attacker and starts
        // the time afresh.
        if (message == Message.Hit && parameters.Get<HitRole>() == HitRole.Taken && parameters.Get<INetPlayer>() is { IsMine: false } attacker) (_attacker, _left) = (attacker.Transform, Seconds);
        else if (message == Message.ParameterChanged && parameters.Get<SettingName?>() == SettingName.HP && parameters.Get<float>() <= 0) _left = 0;
    }

    protected override void OnFrame()
    {
        // An attacker whose object is gone ends the arc at once.
        _left = _attacker?.Object.Exists() == true ? MathF.Max(0, _left - World.Time.Delta) : 0;
        // Opaque while more than a second is left, then fading: 0.5 s gives an alpha of 0.5.
        image?.Alpha = MathF.Min(1, _left);
        if (_left <= 0 || ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)?.Camera is not { } camera || GameManager?.CurrentTransform is not { } own) return;
        var (way, ahead) = (_attacker!.Position - own.Position, camera.Transform.Forward);
        // The camera's heading less the attacker's: looking along +Z (0°) with him at +X (90°)
        // gives -90° about Z.
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(ahead.X, ahead.Z) - MathF.Atan2(way.X, way.Z));
    }
}
