using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Another way to aim: the line sweeps while the button is held, and stays where it is let go. No game uses it.</summary>
public class WeaponLogicScript : VelmoreBase
{
    [ContentKey("row")]
    public string weaponID = "";

    public LineRenderer? ray;

    /// <summary>Radians per second.</summary>
    public float angularSpeed;

    /// <summary>Seconds since the sweep began.</summary>
    public float angle;

    public float rayLength = 1;

    /// <summary>On which side of the middle it stands: it aims at the other one.</summary>
    public int znak = 1;

    // Where the sweep is now
    public float x;
    public float y;

    public ReferenceWeaponKelbrin? Weapon { get; private set; }

    public void InitialData()
    {
        Weapon = GetRef<ReferenceWeaponKelbrin>(ReferenceType.Weapons, weaponID);
        if (Weapon == null) return;
        angularSpeed = Weapon.settings[SettingName.AngularSpeed].current;
        rayLength = Weapon.settings[SettingName.AttackLength].current;
        Log.Info($"rayLength{rayLength}", this);
        RayStartPosition();
    }

    public void RayStartPosition()
    {
        znak = Transform.Position.X >= 0 ? 1 : -1;
        Aim(1, 0);
    }

    public void RayMove()
    {
        angle += World.Time.Delta;
        var (sine, cosine) = MathF.SinCos(angle * angularSpeed);
        (x, y) = (cosine, -sine);
        if (x < 0)
        {
            x = -x;
            // Back at the horizontal: the next sweep begins.
            if (sine < 0) (angle, y) = (0, sine);
        }

        Aim(x, y);
    }

    /// <summary>The weapon as a thing of its own, in the open.</summary>
    public void CreateModels()
    {
        if (Weapon != null) ResourcesLoader?.Load<Template>(Weapon.prefab)?.Create();
    }

    protected override void OnStart() => InitialData();

    protected override void OnFrame()
    {
        if (Weapon != null && World.Input.PointerHeld(0)) RayMove();
    }

    private void Aim(float right, float up)
    {
        var start = Transform.Position;
        ray?.Points = [start, start - (znak * rayLength * new Vector3(right, up, 0))];
    }
}
