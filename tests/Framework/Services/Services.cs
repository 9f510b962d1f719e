/*
 * Gathers what the service tests share, so that a test only adds what it is about. The constructor
 * creates the hub, the routine host and two switches; Start adds the analytics side and then
 * starts the player, so a test's own rows and services belong before it. Analytics events end in
 * the Events list by way of the private recorder.
 */
using Varnok.Engine;

namespace Varnok.Tests.Services;

/// <summary>A player with the hub, the routine host and an ear on both; add rows and services, then start.</summary>
internal sealed class Services : IDisposable
{
    public Services()
    {
        ContentTypes.Register(typeof(Analytics).Assembly);
        // Property initialisers run before this body, so the player, its host and the listener
        // already exist here.
        Add<Hub>().AddSubscriber(Ear);
        Add<Coroutines>();
        Player.With(new ReferenceBool { id = "bools.privacyPolicy" }, new ReferenceBool { id = "on", defaultValue = true });
    }

    public Player Player { get; } = new();
    public HeadlessHost Host => Player.Host;
    public Listener Ear { get; } = new();
    public List<(string Name, Dictionary<string, object> Data)> Events { get; } = [];

    public T Add<T>(Action<T>? setUp = null) where T : Component, new() => new SceneObject(typeof(T).Name).AddComponent(setUp);

    /// <summary>
    /// The values become defaults of new rows, not changes to existing records; returning the
    /// harness lets Start be chained on.
    /// </summary>
    public Services With(params (string Id, long Value)[] longs)
    {
        foreach (var (id, value) in longs) Player.With(new ReferenceLong { id = id, defaultValue = value });
        return this;
    }

    public void Start()
    {
        Add<Analytics>(hub => hub.eventsAnalitycs = [StaticType.AnalyticsQuarnel]);
        // Hands the recorder the harness's own list, so what it receives is visible to the tests
        // at once.
        Add<Recorder>(recorder => recorder.Events = Events);
        Player.Start();
    }

    public DataLong Long(string id) => Player.Record<DataLong>(ReferenceType.Longs, id);

    public DataBool Bool(string id) => Player.Record<DataBool>(ReferenceType.Bools, id);

    public void Dispose() => Player.Dispose();

    private sealed class Recorder : AnalyticsBase
    {
        public List<(string, Dictionary<string, object>)> Events { get; set; } = [];

        /// <summary>
        /// The recorder passes for the service that Start names in the analytics list, which is how
        /// events get to it.
        /// </summary>
        public override StaticType StaticType => StaticType.AnalyticsQuarnel;

        public override void SendEvent(string eventName, Dictionary<string, object> data) => Events.Add((eventName, data));
    }
}
