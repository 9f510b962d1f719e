/*
 * Checks the lines that shots and aiming draw, on the Lane that the weapon tests use. Lines
 * answers WeaponUsed with a line that vanishes with time, while LocalLine shows the way of a
 * weapon until it fires.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.Tests.Weapons;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Scenery;

public sealed class AimLineTests : IDisposable
{
    private readonly Lane _lane = new();

    public void Dispose() => _lane.Dispose();

    [Fact]
    public void AShotDrawsALineThatGoesByItself()
    {
        var lines = new SceneObject("lines").AddComponent<Lines>();
        var muzzle = new SceneObject("muzzle").Transform;
        muzzle.Position = new Vector3(1, 2, 3);
        // Without a muzzle there is nowhere to begin, so no line may appear.
        lines.Reaction(Message.WeaponUsed, []);
        Assert.Empty(_lane.World.FindAll<LineRenderer>());
        lines.Reaction(Message.WeaponUsed, [muzzle]);
        // The line runs 100 along +Z from the muzzle, from z = 3 to 103, and must be gone after a
        // little more than ten seconds.
        Assert.Equal([new Vector3(1, 2, 3), new Vector3(1, 2, 103)], Assert.Single(_lane.World.FindAll<LineRenderer>()).Points);
        _lane.Host.Run(10.1);
        Assert.Empty(_lane.World.FindAll<LineRenderer>());
    }

    [Fact]
    public void AWeaponShowsItsWayUntilItFires()
    {
        // The mode Up makes it fire when the button is let go, so the line can show while it is
        // held. At 60 RPM a shot takes one second, which the 1.1 at the end of the loop waits out.
        var launcher = _lane.Weapon(WeaponType.Grenader, new Vector3(0, 1, 0), null, static weapon => weapon.mode = ButtonMode.Up, (SettingName.RPM, 60), (SettingName.Cage, 5), (SettingName.Scope, 20));
        launcher.Object.AddComponent<LocalLine>(line => line.weapon = launcher);
        _lane.Host.Step();
        for (var shot = 0; shot < 2; shot++)
        {
            launcher.Reaction(Message.Button, [ButtonKey.Fire1, ButtonMode.Press]);
            // In the second round there must still be just one line, so the first is shown again
            // and not joined by another.
            var line = Assert.Single(_lane.World.FindAll<LineRenderer>());
            Assert.True(line.Enabled);
            Assert.Equal(12, line.Points.Count);
            launcher.Reaction(Message.Button, [ButtonKey.Fire1, ButtonMode.Up]);
            Assert.False(line.Enabled);
            _lane.Host.Run(1.1);
        }
    }
}
