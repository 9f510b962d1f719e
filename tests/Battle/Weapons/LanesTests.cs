/*
 * Plays the real "Lanes" scene the way a player would, with keys and mouse buttons on a host
 * without a display, and checks what is seen, heard and hit. xUnit makes a new instance for each
 * test case, so the constructor loads the scene and opens the battle page anew, and Dispose fails
 * the test if the host has noted errors. Between input and check a test advances the host: by
 * single steps where the answer must come in the same frame, by seconds where something has to
 * fall, fly or end. Steps are counted at 60 to the second.
 */
using System.Numerics;
using Varnok.EFFECTS;
using Varnok.Engine;
using Varnok.UI;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Weapons;

public sealed class LanesTests : IDisposable
{
    private readonly HeadlessHost _host = new("range");
    private readonly World _world;

    public LanesTests()
    {
        _world = _host.World;
        _world.Scenes.Load("Lanes");
        // The scene gets half a second before the battle page is opened, and the page a full
        // second before the test begins. The tests rely on a player who already stands there with
        // a weapon.
        _host.Run(0.5);
        Pages.Open(Page.Battle);
        _host.Run(1);
    }

    public void Dispose()
    {
        // Errors noted during play do not stop a test by themselves. This turns them into a
        // failure, and it has to come before the host is gone.
        Assert.Empty(_host.Errors);
        _host.Dispose();
    }

    [Fact]
    public void AShotIsSeenHeardAndAnsweredAtOnce()
    {
        var target = _world.FindByName("target1")!.GetComponent<PracticeTarget>()!;
        target.Transform.Position = new Vector3(0, 0.2f, 4);
        _host.Step(3);

        _host.Hand.Hold(Key.MouseLeft);
        // A single step: the sound, the streak, the mark, the damage number and the new count of
        // shells must all be there in the frame of the button.
        _host.Step();
        Assert.Contains(_world.FindAll<AudioSource>(), source => source is { IsPlaying: true, Clip.Name: "shot_pistol" });
        Assert.Equal("Tracer", _world.Find<Streak>()?.Object.Name);
        Assert.NotNull(_world.FindByName("HitTarget"));
        Assert.NotNull(_world.Find<Damage>());
        // The pistol starts with 12, as the test of the fallen player shows, so one shot leaves
        // 11.
        Assert.Equal("11/72", _world.Find<Ammunition>()!.shells!.Value);
        // The target is given time to fall while the button is still held. It is let go
        // afterwards, so that no new shot hits the target while it gets up within the next three
        // seconds.
        _host.Run(1.5);
        Assert.False(target.IsStanding);
        _host.Hand.Release(Key.MouseLeft);
        _host.Run(3);
        Assert.True(target.IsStanding);
    }

    /// <summary>Neither the shot nor the aim, which lies beside the muzzle, ends at it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AShotHitsWhatIsBehindAWeaponToPickUp(bool isTrigger)
    {
        var target = _world.FindByName("target1")!.GetComponent<PracticeTarget>()!;
        target.Transform.Position = new Vector3(0, 0.2f, 8);
        var eyes = _world.Find<FirstPersonCamera>()!;
        var shown = new SceneObject("shown");
        // The ball lies on the line of sight, 2.5 units ahead with a radius of 0.75, so it covers
        // the stretch from 1.75 to 3.25. The target stands farther off and can be hit only if the
        // shot passes through.
        shown.Transform.Position = eyes.cameraTransform!.Position + (eyes.cameraTransform.Forward * 2.5f);
        shown.AddComponent<SphereCollider>(touch => (touch.Radius, touch.IsTrigger) = (0.75f, isTrigger));
        shown.AddComponent<PickUpWeapon>();
        _host.Step(3);

        _host.Hand.Hold(Key.MouseLeft);
        _host.Step();
        _host.Hand.Release(Key.MouseLeft);
        Assert.NotNull(_world.FindByName("HitTarget"));
    }

    [Fact]
    public void WhoeverFallsSeesItAndStandsUpAgain()
    {
        var player = _world.Find<WeaponSwitcher>()!;
        var eyes = player.Object.GetComponentInChildren<FirstPersonCamera>()!;
        // Kept from before the fall, since the eyes are compared with it twice: lower by more than
        // half a unit when down, and back within 0.1 after standing up.
        var height = eyes.Transform.Position.Y;
        player.GetComponent<HitPointsSystem>()!.Damage(-1, ColliderType.Body, 200);
        _host.Run(3);
        Assert.True(eyes.Transform.Position.Y < height - 0.5f);
        Assert.False(eyes.handsCamera!.Object.ActiveSelf);
        // Whoever is down cannot shoot: half a second on the button must leave the 12 rounds
        // untouched. The same half second after he has stood up must use some, which shows that
        // the first check does not pass merely because the button does nothing.
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(0.5);
        _host.Hand.Release(Key.MouseLeft);
        Assert.Equal(12, player.CurrentWeapon!.SettingsContainer.GetSetting(SettingName.Cage).current);

        // 3, 0.5 and 6 seconds make 9.5 since the hit, well past the 7 seconds that a respawn
        // takes.
        _host.Run(6);
        Assert.True(eyes.handsCamera.Object.ActiveSelf);
        Assert.Equal(height, eyes.Transform.Position.Y, 0.1f);
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(0.5);
        Assert.True(player.CurrentWeapon.SettingsContainer.GetSetting(SettingName.Cage).current < 12);
    }

    [Fact]
    public void TheHandsMoveWithTheFirstWeaponToo()
    {
        var hands = _world.Find<HandsAnimator>()!.animator!;
        _host.Hand.Press(Key.MouseLeft);
        _host.Step(2);
        Assert.Equal("fire", hands.State().Name);
        _host.Run(0.5);
        // The half second lets the movement of the shot pass before the reload is asked for.
        _host.Hand.Press(Key.R);
        _host.Run(0.3);
        Assert.Equal("reload", hands.State().Name);
    }

    [Fact]
    public void WhoCrouchesSeesFromBelowAndHearsHisStepsOnTheGroundAlone()
    {
        var eyes = _world.Find<FirstPersonCamera>()!;
        var height = eyes.Transform.Position.Y;
        _host.Hand.Press(Key.C);
        _host.Run(2);
        Assert.Equal(height - 0.62f, eyes.Transform.Position.Y, 0.05f);
        // The key switches between crouching and standing, so the second press makes him get up
        // before his steps are counted.
        _host.Hand.Press(Key.C);
        _host.Hand.Hold(Key.S);
        Assert.InRange(Steps(1), 2, 4);
        // After 0.2 seconds he is in the air. S is still held, so the silence in the next 0.4
        // seconds comes from the jump and not from standing still.
        _host.Hand.Press(Key.Space);
        _host.Run(0.2);
        Assert.Equal(0, Steps(0.4f));

        // Counts the steps that begin in the given time, frame by frame: 1 second is 60 frames,
        // 0.4 seconds are 24. Two that begin in the same frame count as one.
        int Steps(float seconds)
        {
            var heard = 0;
            for (var i = 0; i < seconds * 60; i++)
            {
                _host.Step();
                // A clip plays over several frames. Asking for a time below one frame counts it
                // just where it starts; without that, one step would be counted again and again.
                if (_world.FindAll<AudioSource>().Exists(static source => source is { IsPlaying: true, Clip.Name: "step", Time: < 1 / 60f })) heard++;
            }

            return heard;
        }
    }

    [Fact]
    public void TheNextWeaponIsNotSeenThroughTheSightOfTheLast()
    {
        _host.Hand.Press(Key.MouseRight);
        _host.Run(0.3);
        var view = _world.Find<CameraZoom>()!;
        Assert.True(view.InZoom);
        // The weapon is changed while the view is still zoomed. Taking up the hammer has to end
        // the zoom without a second press of the right button.
        _world.Find<WeaponSwitcher>()!.GetWeapon(_world.Templates.Create("bundles/weapons/hammer"), false);
        _host.Run(0.3);
        Assert.False(view.InZoom);
    }

    [Fact]
    public void EveryWeaponOfTheRackWorks()
    {
        var player = _world.Find<WeaponSwitcher>()!;
        foreach (var template in _world.Resources.LoadAll<Template>("bundles/weapons"))
        {
            var weapon = template.Create();
            Assert.True(player.GetWeapon(weapon, false));
            _host.Run(1.6);
            var behavior = weapon.GetComponent<WeaponBehavior>()!;
            Assert.NotNull(behavior.WeaponData?.IconSprite);
            // A name without a translation comes back as it is, so a difference shows that there
            // is one.
            Assert.NotEqual(behavior.WeaponData!.Name, behavior.WeaponData.Name.Translate());
            // A spawner is left out because Use refuses when there is no place for its turret, and
            // nothing here sees to one. TurretTests covers it.
            if (behavior.type != WeaponType.Spawner) Assert.True(behavior.Use(), template.Name);
            _host.Run(0.5);
        }

        // Whatever was fired last has these seconds to hit or run out. A shell that is still there
        // would stay for good.
        _host.Run(4);
        Assert.Null(_world.Find<ShellBehavior>());
    }

    /// <summary>What the player sees, hears and hits, counted in frames from the button on.</summary>
    [Fact]
    public void EveryWeaponAnswersInTheFrameOfTheButton()
    {
        var player = _world.Find<WeaponSwitcher>()!;
        var target = _world.FindByName("target1")!.GetComponent<PracticeTarget>()!;
        // None of them fells it from when it gets up: a target that leans may be missed.
        target.hitPoints = 10_000;
        target.Process(0, null, new Settings(new Dictionary<SettingName, Clamper> { [SettingName.Damage] = new(100, 100, 100) }), target.Transform.Position, 0);
        foreach (var template in _world.Resources.LoadAll<Template>("bundles/weapons"))
        {
            var weapon = template.Create();
            player.GetWeapon(weapon, false);
            var behavior = weapon.GetComponent<WeaponBehavior>()!;
            // A blow does not reach as far as a shot, so for melee weapons the target is moved
            // nearer.
            target.Transform.Position = new Vector3(0, 0.2f, behavior.type == WeaponType.Melee ? -2.5f : 4);
            _host.Run(3);
            _host.Hand.Hold(Key.MouseLeft);
            // Weapons of this mode answer when the button is let go. It is held for five frames
            // and released, so the one step that follows is the frame of the answer for them as
            // well.
            if (behavior.mode == ButtonMode.Up)
            {
                _host.Step(5);
                _host.Hand.Release(Key.MouseLeft);
            }

            _host.Step();
            // Below 0.05 seconds, or three frames, the sound has only just begun. One left over
            // from the weapon before does not count.
            Assert.True(_world.FindAll<AudioSource>().Exists(static source => source is { IsPlaying: true, Time: < 0.05f }), template.Name);
            // Rays and blows hit at once and must show a damage number. The others have to bring
            // something into the world first: a shell or a sentry.
            if (behavior.type is WeaponType.Ray or WeaponType.Melee) Assert.True(_world.Find<Damage>() != null, template.Name);
            else Assert.True(_world.Find<ShellBehavior>() != null || _world.Find<Sentry>() != null, template.Name);
            _host.Hand.Release(Key.MouseLeft);
            _host.Run(4);
            // A sentry left standing would satisfy the check for the next weapon, even if that one
            // did nothing, and would go on shooting at the target.
            foreach (var sentry in _world.FindAll<Sentry>()) sentry.Object.Destroy();
            _host.Run(1.5);
        }
    }

    [Theory]
    [InlineData(3)]
    [InlineData(6)]
    public void TheLobberDoesNotThrowOverWhoeverIsNear(float distance)
    {
        var player = _world.Find<WeaponSwitcher>()!;
        player.GetWeapon(_world.Templates.Create("bundles/weapons/grenadelauncher"), false);
        // Far to the side of the lanes, with the target straight ahead at 3 or 6 units. A throw
        // that goes over it would leave it standing.
        player.Transform.Position = new Vector3(-60, 0.1f, 0);
        var target = _world.FindByName("target1")!.GetComponent<PracticeTarget>()!;
        target.Transform.Position = player.Transform.Position + new Vector3(0, 0, distance);
        _host.Run(1);
        _host.Hand.Press(Key.MouseLeft);
        _host.Run(1);
        Assert.False(target.IsStanding);
    }

    [Fact]
    public void OnlyThePlayersOwnShotsArePraised()
    {
        var board = _world.FindByName("target2")!.GetComponent<PracticeTarget>()!;
        var turret = _world.Templates.Create("Units/TurretWeapon");
        turret.Transform.Position = board.Transform.Position - new Vector3(0, 0, 4);
        // The sentry gets the same -1 and 0 that the direct hit further down passes to Process,
        // yet its hit must go without praise. These numbers alone therefore cannot decide who is
        // praised.
        turret.GetComponent<Sentry>()!.Init(-1, 0);
        // Ten seconds at most. The loop ends in the frame in which the board falls, so the praise
        // is looked for before it could have vanished again.
        for (var i = 0; i < 600 && board.IsStanding; i++) _host.Step();
        Assert.False(board.IsStanding);
        Assert.False(board.praise!.ActiveSelf);

        // The turret has to go first, or it would shoot the board down again during the four
        // seconds it needs to get up.
        turret.Destroy();
        _host.Run(4);
        var own = new Settings();
        own.Set(SettingName.Damage, new Clamper(99, 99, 99));
        board.Process(-1, null, own, board.Transform.Position, 0);
        Assert.True(board.praise.ActiveSelf);
    }

    [Fact]
    public void AWeaponFromTheNextStandReplacesTheOneInTheHand()
    {
        var player = _world.Find<WeaponSwitcher>()!;
        // One second of walking leads to the first stand, where the weapon is taken without a key.
        // The next one is swapped in by holding E.
        _host.Hand.Hold(Key.W);
        _host.Run(1);
        _host.Hand.Release(Key.W);
        _host.Run(1);
        Assert.Equal(["RocketLauncher"], Shown());

        _host.Hand.Hold(Key.E);
        _host.Run(0.1);
        _host.Hand.Release(Key.E);
        _host.Run(1);
        Assert.Equal(["Sniper"], Shown());
        var taken = player.CurrentWeapon as WeaponBehavior;
        // In the hand a weapon takes over the layer of its parent and is turned straight. Left on
        // its old layer it would be drawn differently from the hands.
        Assert.Equal((taken!.Object.Parent!.Layer, Quaternion.Identity), (taken.Object.Layer, taken.Transform.LocalRotation));

        // The old one lies at his feet; he could take it again.
        Assert.DoesNotContain(player.Weapons, static weapon => weapon.Name == "RocketLauncher");
        // Single fails if there is none or more than one, so the old weapon must be in the world
        // exactly once and without a parent.
        var dropped = _world.Roots.Single(static item => item.Name == "RocketLauncher");
        Assert.True(dropped.Transform.Position.Y < 1 && dropped.Layer == 0);

        // Weapons also holds those that are put away, so the active ones are picked out. The names
        // are read anew at each call.
        IEnumerable<string> Shown() => player.Weapons.Where(static weapon => weapon.ActiveSelf).Select(static weapon => weapon.Name);
    }
}
