using Varnok.Engine;

namespace Varnok.Tests;

/// <summary>
/// A game with design tables, save files and a loaded profile: add rows, then <see cref="Start"/>. A profile of its own
/// names the collections beyond the common ones.
/// </summary>
public sealed class Player(string? data = null, Func<ProfileBase>? profile = null, string? content = null) : IDisposable
{
    public HeadlessHost Host { get; } = new(data: data, content: content);
    public Dictionary<ReferenceType, ReferenceCollection> Tables { get; } = new()
    {
        [ReferenceType.Resources] = new ReferenceResources(),
        [ReferenceType.Strings] = new ReferenceStrings(),
        [ReferenceType.Purchases] = new ReferencePurchases(),
        [ReferenceType.Bools] = new ReferenceBools(),
        [ReferenceType.Longs] = new ReferenceLongs(),
    };

    public ProfileBase Profile { get; private set; } = null!;
    public Files Files { get; private set; } = null!;
    public Listener Listener { get; private set; } = null!;

    public Player With<TRow>(params TRow[] rows) where TRow : ReferenceBase
    {
        Tables.Values.OfType<ReferenceTable<TRow>>().Single().items.AddRange(rows);
        return this;
    }

    public Player WithResource(string id, double value) => With(new ReferenceResource { id = id, defaultValue = value });

    /// <summary>Makes the services and loads the records.</summary>
    public Player Start(bool load = true)
    {
        new SceneObject("References").AddComponent(new References { Tables = Tables });
        Files = new SceneObject("Files").AddComponent<Files>(files =>
        {
            foreach (var type in Enum.GetValues<ReferenceType>())
                if (type != ReferenceType.None) files.settings.Add(new FileSettings { path = $"{type}.json", referenceType = type });
            files.settings.Add(new FileSettings { path = "profile.json", type = FileType.Profile });
        });
        Profile = profile?.Invoke() ?? new ProfileBase();
        new SceneObject("Profile").AddComponent(Profile);
        Profile.AddSubscriber(Listener = new Listener());
        if (load) Host.Step((2 * Profile.Collections.Count) + 5);
        return this;
    }

    /// <summary>Starts the game again on what is on the disk, as after a power cut: nobody gets a chance to save.</summary>
    public void Restart()
    {
        Host.Restart();
        Start();
    }

    public DataResource Resource(string id) => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, id)!;

    public T Record<T>(ReferenceType type, string id) where T : Data => ExtensionsBase.GetData<T>(type, id)!;

    public void Dispose() => Host.Dispose();

    private sealed class References : StaticBehaviour, IReferencesContainer
    {
        public Dictionary<ReferenceType, ReferenceCollection> Tables { get; init; } = [];

        public override StaticType StaticType => StaticType.ReferencesContainer;

        public new T? GetRefs<T>(ReferenceType type) where T : class => Tables.GetValueOrDefault(type) as T;
    }
}
