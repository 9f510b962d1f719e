/*
 * Checks which camera is on and what it shows: the switcher for the dead, the rigs from above and
 * behind a unit, and the fading of walls in the way. The rigs are made from templates in a Lane's
 * world and make at least one step before their view is judged. They are moved by SetTarget, by
 * messages and by the pointer. Watched is a camera without a picture that only remembers whether
 * the switcher turned it on.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.Tests.Weapons;
using Xunit;

namespace Varnok.Tests.Characters;

public sealed class CameraTests : IDisposable
{
    private readonly Lane _lane = new();

    private HeadlessHost Host => _lane.Host;

    public void Dispose() => _lane.Dispose();

    [Fact]
    public void TheDeadWatchThroughOneCameraAfterTheOther()
    {
        var switcher = new SceneObject("switcher").AddComponent<CameraSwitcher>();
        Host.Step();
        var cameras = new[] { new Watched("a", true), new Watched("b", false), new Watched("c", false) };
        foreach (var camera in cameras) switcher.AddCamera(camera);
        Press();
        // The living cannot switch: a press before the Destroy message turns no camera on.
        Assert.Equal("", Seen());
        switcher.Reaction(Message.Destroy, []);
        var seen = "";
        for (var i = 0; i < 4; i++)
        {
            Press();
            seen += Seen();
        }

        // The round starts after the main camera, goes through all three and begins again.
        Assert.Equal("bcab", seen);
        switcher.Reaction(Message.Respawn, []);
        // Back to the main camera, although b was the last one on.
        Assert.Equal("a", Seen());

        void Press() => switcher.Reaction(Message.Button, [ButtonKey.SwitchCamera, ButtonMode.Down]);

        // Joins the names of all that are on, so two cameras at once would give two letters and
        // fail.
        string Seen() => string.Concat(cameras.Where(static camera => camera.IsOn).Select(static camera => camera.Name));
    }

    [Fact]
    public void TheViewFromAboveTellsWhenItPassesTheMiddleAndNeverEndsInTheUnit()
    {
        var rig = _lane.World.Templates.Create<TopDownCamera>("Cameras/TopDown", null);
        var ear = new Ear("listener");
        rig.AddSubscriber(ear);
        Host.Step();
        foreach (var percent in (float[])[0.7f, 0.9f, 0.2f]) rig.SetZoom(percent);
        // Everything the rig sent is compared, so one message too many fails as well.
        Assert.Equal([true, false, true], ear.Heard.Select(line => line.Parameters.Get<bool>()));

        // Four calls lead through the modes: the second and third are flat, the others in
        // perspective.
        foreach (var isFlat in (bool[])[false, true, true, false])
        {
            rig.SwitchMode();
            Assert.Equal(isFlat, rig.Camera.IsOrthographic);
            rig.Reaction(Message.SetPage, [Page.Shop]);
            // After a visit to the shop the camera has to return to its distance; close to 0 it
            // would be inside the unit.
            rig.Reaction(Message.SetPage, [Page.Base]);
            if (!isFlat) Assert.True(rig.Camera.Transform.LocalPosition.Z < -10);
        }
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.9f)]
    public void APointerOnAnyHalfOfTheScreenMeetsTheGround(float height)
    {
        var rig = _lane.World.Templates.Create<TopDownCamera>("Cameras/TopDown", null);
        var unit = new SceneObject("unit").Transform;
        Host.Step();
        rig.SetTarget(unit);
        Host.Hand.Move(_lane.World.Renderer.Size * new Vector2(0.5f, height));
        // A zero vector also has a Y of 0 and would pass the next check, so it is ruled out first.
        Assert.NotEqual(Vector3.Zero, rig.PointFromCamera);
        Assert.Equal(0, rig.PointFromCamera.Y, 0.01f);
    }

    [Fact]
    public void ARigThatEndsLeavesItsSuccessorAlone()
    {
        var first = _lane.World.Templates.Create("Cameras/ThirdPerson", null);
        var second = _lane.World.Templates.Create("Cameras/ThirdPerson", null);
        Host.Step();
        // The second rig has become the main camera by now; the end of the first must not clear
        // that entry.
        first.Destroy();
        Host.Step();
        Assert.Equal(second.GetComponent<ThirdPersonCamera>(), ExtensionsBase.Instance(StaticType.MainCamera));
    }

    [Theory]
    [InlineData(0.6f, 0, true)]
    [InlineData(0, -0.6f, false)]
    public void AWallBesideOrBehindTheUnitLeavesTheViewFree(float x, float z, bool showsUnit)
    {
        var rig = _lane.World.Templates.Create<ThirdPersonCamera>("Cameras/ThirdPerson", null);
        var unit = new SceneObject("unit") { Layer = _lane.World.Layers.Index("LocalPlayer") };
        unit.Transform.Position = new Vector3(0, 1.6f, 0);
        // The numbers are where the wall's near side lies. For x = 0.6 its middle is at 1.2 and
        // its width 1.2, so it begins at 0.6; for z = -0.6 the same holds behind the unit.
        Lane.Box("wall", new Vector3(x, 1.5f, z) * new Vector3(2, 1, 2), x > 0 ? new Vector3(x * 2, 3, 20) : new Vector3(20, 3, -z * 2));
        Host.Step();
        rig.SetTarget(unit.Transform);
        Host.Run(1);
        var eye = rig.Camera.Transform.Position;
        Assert.True(showsUnit ? eye.X < 0.6f : eye.Z > -0.6f, $"in the wall: {eye}");
        // A wall at the side leaves the camera its distance. One behind pushes it close to the
        // unit, which is then taken out of the mask so that it does not fill the view.
        Assert.Equal(showsUnit, eye.Z < -3);
        Assert.Equal(showsUnit, rig.Camera.Mask.Has(unit.Layer));
    }

    [Fact]
    public void WhoeverComesBackLooksWhereHisPlaceFaces()
    {
        var rig = _lane.World.Templates.Create<ThirdPersonCamera>("Cameras/ThirdPerson", null);
        var unit = _lane.Unit("unit", default, isMine: true);
        rig.SetTarget(unit.Transform);
        Host.Step();
        var ahead = rig.Camera.Transform.Forward;
        rig.Reaction(Message.Axis, [Axis.Mouse_X, 9f, Axis.Mouse_Y, 4f]);
        Host.Run(0.2);
        // The mouse is at rest before the respawn, so no further turn mixes with the one that is
        // checked.
        rig.Reaction(Message.Axis, [Axis.Mouse_X, 0f, Axis.Mouse_Y, 0f]);
        // Makes sure that the view was turned by more than 25 degrees; otherwise the last check
        // would prove nothing.
        Assert.True(Vector3.Dot(ahead, rig.Camera.Transform.Forward) < 0.9f);
        unit.HitPoints.RespawnReceive(default, Quaternion.Identity);
        Host.Step();
        Assert.Equal(1, Vector3.Dot(ahead, rig.Camera.Transform.Forward), 0.001f);
    }

    [Fact]
    public void AWallInTheWayGetsItsOwnColourBack()
    {
        var wall = Lane.Box("wall", new Vector3(0, 1, 5), Vector3.One * 2);
        var body = wall.AddComponent<MeshRenderer>(made => made.Color = new Color(1, 0.5f, 0.2f));
        var eye = new SceneObject("eye");
        eye.Transform.Position = new Vector3(0, 1, 0);
        eye.AddComponent<Transparenter>(made => made.mask = LayerMask.All);
        Host.Run(0.1);
        // The wall reaches from 4 to 6 straight in front of the eye and has to be more than half
        // see-through.
        Assert.True(body.Color.A < 0.5f);
        wall.Transform.Position += new Vector3(9, 0, 0);
        Host.Run(0.1);
        // The whole colour is compared, the alpha included, once the wall has moved out of the
        // line.
        Assert.Equal(new Color(1, 0.5f, 0.2f), body.Color);
    }

    private sealed class Watched(string name, bool isMain) : ICamera
    {
        public bool IsOn { get; private set; }
        public string Name => name;
        public bool IsMain => isMain;

        /// <summary>
        /// Nothing to do, as the test adds the cameras to the switcher itself.
        /// </summary>
        public void RegisterInSwitcher() { }

        public void UnRegisterInSwitcher() { }

        public void Activate(bool on) => IsOn = on;
    }
}
