/*
 * Builds a running game with sound for the audio tests. The constructor writes two silent files
 * into a temporary content folder, starts a player on that folder without loading its records,
 * adds the hub, the routine host and the loader, and then the Sounds service with its tables.
 * Tests play through Sounds and look at Playing; those that need the player's switches or boosts
 * call Load first. Dispose ends the player and removes the folder.
 */
using Varnok.Engine;

namespace Varnok.Tests.Services;

/// <summary>
/// A game with a player's records and a few sounds: 1 and 2 last half a second, 2 not more often than every half second,
/// 3 lasts three seconds on the same channel.
/// </summary>
internal sealed class SoundStage : IDisposable
{
    public const string Switch = "bools.settings.sound";
    public const string MusicSwitch = "bools.settings.music";

    /// <summary>A boost of five seconds.</summary>
    public const string Boost = "timeBonuses.speedboost";

    /// <summary>
    /// A folder of its own for each stage, so test classes that run side by side do not touch one
    /// another's files.
    /// </summary>
    private readonly string _content = Directory.CreateTempSubdirectory("varnok-content-").FullName;

    public SoundStage()
    {
        var folder = Directory.CreateDirectory(Path.Combine(_content, ContentFolders.Common, "sounds")).FullName;
        File.WriteAllBytes(Path.Combine(folder, "bell.wav"), SilentSound.Wav(0.5));
        File.WriteAllBytes(Path.Combine(folder, "song.wav"), SilentSound.Wav(3));
        // The profile has to be the nested one, since it adds the time bonus collection that the
        // boost record lives in. Both switches start on.
        Player = new Player(profile: static () => new Profile(), content: _content).With(new ReferenceBool { id = Switch, defaultValue = true }, new ReferenceBool { id = MusicSwitch, defaultValue = true });
        Player.Tables[ReferenceType.TimeBonuses] = new ReferenceTimeBonuses { items = [new() { id = Boost, settings = new(new Dictionary<SettingName, Clamper> { [SettingName.Duration] = new Clamper(5) }) }] };
        // Records stay unloaded until Load, so a test can add components first and have them hear
        // of the loading.
        Player.Start(load: false);
        Add<Hub>("Hub");
        Add<Coroutines>("Coroutines");
        Add<ResourcesLoader>("Loader");
        Sounds = Add<Sounds>("Sounds", service =>
        {
            service.debug = false;
            // Requests by message need a source for their mixer. Shot has none here although sound
            // 2 uses it, and a test relies on the error that follows.
            service.sources =
            [
                new AudioMixerSource { mixer = SoundMixer.None, source = Source("other") },
                new AudioMixerSource { mixer = SoundMixer.UI, source = Source("taps"), mixerGroup = Host.World.Audio.Group("Taps") },
            ];
            // Sound 4 points to a file that was not written, for the missing clip case. Sound 5
            // climbs through three pitches and starts over after a silence longer than 0.3
            // seconds.
            service.sounds =
            [
                new SFXEffect { id = 1, path = "bell", mixer = SoundMixer.UI, volume = 0.5f },
                new SFXEffect { id = 2, path = "bell", mixer = SoundMixer.Shot, time = 0.5f, pitches = [1, 1.5f] },
                new SFXEffect { id = 3, path = "song", mixer = SoundMixer.UI },
                new SFXEffect { id = 5, path = "bell", mixer = SoundMixer.UI, pause = 0.3f, pitches = [1, 1.1f, 1.2f] },
                new SFXEffect { id = 4, path = "lost", mixer = SoundMixer.UI },
            ];
            // A full value of 100 means that an option of 100 gives the group a gain of 1.
            service.settings = [new MixerSetting { parameter = OptionType.CommonSound, mixers = [Host.World.Audio.Group("Taps")], fullValue = 100 }];
        });
        Host.Step();
    }

    public Player Player { get; }
    public HeadlessHost Host => Player.Host;
    public Sounds Sounds { get; }

    public IEnumerable<AudioSource> Playing => Host.World.FindAll<AudioSource>().Where(static source => source.IsPlaying);

    public static T Add<T>(string name, Action<T>? setUp = null) where T : Component, new() => new SceneObject(name).AddComponent(setUp);

    public static AudioSource Source(string name) => new SceneObject(name).AddComponent<AudioSource>();

    /// <summary>Loads the player's records; the services hear of it.</summary>
    public void Load() => Host.Step((2 * Player.Profile.Collections.Count) + 5);

    public void Dispose()
    {
        // The player goes first, as the folder is its content directory.
        Player.Dispose();
        Directory.Delete(_content, recursive: true);
    }

    private sealed class Profile : ProfileBase
    {
        private readonly DataTimeBonuses _timeBonuses = new();

        /// <summary>
        /// The collection is kept in a field, so repeated calls return the same one and its records
        /// are not lost.
        /// </summary>
        protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("timeBonuses", _timeBonuses)];
    }
}
