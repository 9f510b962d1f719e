using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Switches the game to another scene on request and tells everybody how far that is and which map is shown.</summary>
public class Scenes : StaticBehaviour, ISceneManager
{
    private static readonly StaticType[] Senders = [StaticType.UI, StaticType.Connector, StaticType.Master, StaticType.Console];

    private List<IMapEntity> _maps = [];
    private Dictionary<string, IMapEntity>? _mapsDictionary;
    private IMapEntity? _current;
    private int _mapId = -1;

    public override StaticType StaticType => StaticType.SceneManager;

    public override string Description
    {
        get => $"[{nameof(Scenes)}] {Object.Name}";
        set => Object.Name = value;
    }

    /// <summary>The paths from which the last random map was picked.</summary>
    public virtual List<string> BattleScenes { get; private set; } = [];

    public bool InBattle => CurrentMap.IsBattle;

    public IMapEntity CurrentMap => _current ??= MapsDictionary.GetValueOrDefault(World.Scenes.ActiveName.ToLowerInvariant()) ?? Maps[0];

    /// <summary>Every known map: the rows of the design table, else the maps among the content, else the scene that is shown.</summary>
    public List<IMapEntity> Maps
    {
        get
        {
            if (_maps.Count > 0) return _maps;
            _maps = [.. GetRefs<ReferenceCollection>(ReferenceType.Scenes)?.Items.OfType<IMapEntity>() ?? []];
            if (_maps.Count == 0) _maps = [.. World.Resources.LoadAll<MapEntity>("Entities/Maps")];
            if (_maps.Count == 0) _maps = [new MapEntitySimple(World.Scenes.ActivePath)];
            return _maps;
        }
    }

    /// <summary>Maps by path in lower case; of two with the same path the first counts.</summary>
    protected Dictionary<string, IMapEntity> MapsDictionary
    {
        get
        {
            if (_mapsDictionary != null) return _mapsDictionary;
            _mapsDictionary = [];
            foreach (var map in Maps) _mapsDictionary.TryAdd(map.Path.ToLowerInvariant(), map);
            return _mapsDictionary;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        World.Scenes.Loaded += SceneLoaded;
    }

    protected override void OnStart()
    {
        foreach (var sender in Senders) Listen(sender);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        World.Scenes.Loaded -= SceneLoaded;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.LoadLevelRequest:
                Log.Info($"LoadLevelRequest: {parameters.ToStringDebug()}", this);
                LoadLevelRequest(parameters);
                break;
            case Message.Cheat when parameters.Get<Cheat>() == Cheat.SetMap:
                _mapId = (int)parameters.Get<float>();
                break;
            case Message.Cheat when parameters.Get<Cheat>() == Cheat.Slomo:
                World.Time.Scale = parameters.Get<float>();
                break;
        }
    }

    /// <summary>Takes the first text as the scene, else a random battle map; the first bool asks for a load in the background.</summary>
    public virtual void LoadLevelRequest(object?[] parameters)
    {
        var name = parameters.Get<string>();
        if (string.IsNullOrEmpty(name)) name = GetRandomMap()?.ToLowerInvariant();
        if (GetMapEntity(name) is not { } map) return;
        SendEventOnRequest(name!, map);
        if (parameters.Get<bool>()) StartRoutine(LoadAsync(name!));
        else LoadLevel(name!);
    }

    protected virtual void SendEventOnRequest(string sceneName, IMapEntity mapEntity)
    {
        if (mapEntity.IsBattle) Event(Message.ToBattle, sceneName, mapEntity);
    }

    /// <summary>The map of a path, which is written in lower case.</summary>
    public virtual IMapEntity? GetMapEntity(string? path)
    {
        if (!string.IsNullOrEmpty(path) && MapsDictionary.TryGetValue(path, out var map)) return map;
        Log.Error($"Scene by name '{path}' is not found!", this);
        return null;
    }

    public virtual void LoadLevel(string sceneName)
    {
        Event(Message.LevelLoading, 0.85f);
        LoadLevelMethod(sceneName);
        Event(Message.LevelLoading, 0.95f);
    }

    /// <summary>How scenes are loaded at once; here they are loaded in the background only.</summary>
    protected virtual void LoadLevelMethod(string sceneName) { }

    protected virtual IEnumerator LoadAsync(string sceneName)
    {
        var loading = World.Scenes.LoadInBackground(sceneName);
        while (!loading.IsDone)
        {
            Event(Message.LevelLoading, loading.Progress);
            yield return null;
        }
    }

    public virtual string? GetRandomMap()
    {
        BattleScenes = [.. Maps.Where(map => map.IsBattle && map.IsAvailable && (_mapId < 0 || map.ID == _mapId)).Select(static map => map.Path)];
        return BattleScenes.RandomElement();
    }

    public List<IMapEntity> GetMapsByType(MapType mapType) => Maps.FindAll(map => map.MapType == mapType);

    private void SceneLoaded(string path)
    {
        Listen(StaticType.Connector);
        Listen(StaticType.Master);

        var name = World.Scenes.ActiveName.ToLowerInvariant();
        if (!MapsDictionary.TryGetValue(name, out var map))
        {
            Log.Error($"{World.Scenes.ActiveName} is absent in maps, fix it!", this);
            MapsDictionary[name] = map = new MapEntitySimple(name);
        }

        _current = map;
        if (!map.IsBattle) ExtensionsBase.Instance<ICursorController>(StaticType.CursorController)?.EnableCursor(true);
        Event(Message.LevelLoading, 1f);
        Log.Info($"LevelLoaded: current.ID '{map.ID}', current.Path '{map.Path}', current.IsBattle '{map.IsBattle}'!".FormatString("color:orange"), this);
        Event(Message.LevelLoaded, map.ID, map.Path, map.IsBattle, map);
    }
}
