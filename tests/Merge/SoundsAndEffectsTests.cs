/*
 * Checks the merge game's effects and sounds against the numbers that components use for them. The
 * constructor builds a bare world for a test: it opens the game, adds coroutines and a loader,
 * creates the two tables from their templates and steps once, so both are ready before a test
 * reads them. One test plays the effects in turn and follows the timed ones until they are back in
 * the pool. The other creates components by reflection and compares the numbers in their fields
 * with the two tables.
 */
using System.Numerics;
using System.Reflection;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class SoundsAndEffectsTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly Effects _effects;
    private readonly Sounds _sounds;

    public SoundsAndEffectsTests()
    {
        _host.World.Open(GameInfo.Find("merge"));
        new SceneObject("routines").AddComponent<Coroutines>();
        new SceneObject("loader").AddComponent<ResourcesLoader>();
        _effects = _host.World.Templates.Create<Effects>("SystemInstantiator/Effects");
        _sounds = _host.World.Templates.Create<Sounds>("SystemInstantiator/Sounds");
        _host.Step();
    }

    public void Dispose() => _host.Dispose();

    /// <summary>Who asks for an effect and forgets it must not leave it behind for ever.</summary>
    [Fact]
    public void AnEffectEitherBelongsToItsOwnerOrGoesBackByItself()
    {
        for (var id = 0; id < _effects.effects.Length; id++)
        {
            // Play is called with the position, and the other test compares numbers with the
            // array's length, so an entry's id has to equal its index.
            Assert.Equal(id, _effects.effects[id].id);
            var shown = _effects.Play(id, Vector3.Zero, Quaternion.Identity)!.Object;
            var particles = shown.GetComponent<ParticleEffect>()!;
            // An effect without a timer stays with whoever asked for it, so there is no return to
            // wait for.
            if (shown.GetComponent<PutIntoPullByTimer>() is not { } timer) continue;
            // With a timer of 2 seconds this stops at 1.9, when the particles must have ended by
            // themselves; 0.2 more passes the timer, and the object must be inactive.
            _host.Run(timer.timer - 0.1);
            Assert.All(shown.GetComponentsInChildren<ParticleEffect>(), effect => Assert.False(effect.IsPlaying, $"{shown.Name} is cut off"));
            _host.Run(0.2);
            Assert.False(shown.ActiveInHierarchy, shown.Name);
            // Getting the very same component back shows that the effect was returned and reused,
            // not created a second time.
            Assert.Same(particles, _effects.Play(id, Vector3.Zero, Quaternion.Identity)!.Object.GetComponent<ParticleEffect>());
        }

        Assert.Empty(_host.Errors);
    }

    /// <summary>Components name sounds and effects by number; a number without an entry would be a silent gap.</summary>
    [Fact]
    public void EveryNumberThatAComponentUsesHasItsEntry()
    {
        Assert.DoesNotContain(_sounds.sounds, sound => _sounds.GetClip(sound.id) == null);
        var types = new[] { typeof(StaticBehaviour).Assembly, typeof(ProfileSarvanes).Assembly }.SelectMany(static code => code.GetTypes())
            .Where(static type => !type.IsAbstract && typeof(Component).IsAssignableFrom(type));
        var missing = new List<string>();
        foreach (var type in types)
        {
            // Only values set by field initialisers or the constructor are seen here; numbers that
            // a template sets are not covered.
            var component = Activator.CreateInstance(type);
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(static field => field.FieldType == typeof(int)))
            {
                var id = (int)field.GetValue(component)!;
                var isSound = field.Name.StartsWith("sound", StringComparison.Ordinal);
                // A negative number means that nothing is played. The prefix "sound" must match in
                // case, while "effect" may stand anywhere in the name in any case.
                if (id < 0 || (!isSound && !field.Name.Contains("effect", StringComparison.OrdinalIgnoreCase))) continue;
                // Sounds are searched by id, so their numbers may have gaps; effects only need to
                // lie below the length: with 10 entries, 9 passes and 10 is reported.
                if (isSound ? !Array.Exists(_sounds.sounds, sound => sound.id == id) : id >= _effects.effects.Length) missing.Add($"{type.Name}.{field.Name} {id}");
            }
        }

        Assert.Empty(missing);
    }
}
