using System.Collections;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>The range's first page: leads to each of its scenes.</summary>
public class PlacesWindow : Window
{
    public Template? button;
    public Transform? list;

    private readonly List<(Text Text, IMapEntity Map)> _names = [];
    private IMapEntity? _goal;

    private static ISceneManager? Scenes => ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.TranslateAll) WriteNames();
        if (message == Message.LevelLoaded && _goal != null) StartRoutine(EnterSoon());
    }

    public override void Initialize()
    {
        base.Initialize();
        foreach (var map in (Scenes?.Maps ?? []).OrderBy(static map => map.ID))
        {
            if (button?.Create(list?.Object) is not { } made) continue;
            if (made.GetComponentInChildren<Text>() is { } name) _names.Add((name, map));
            made.GetComponent<Button>().OnPress(() => Go(map));
        }

        WriteNames();
    }

    protected override void OnEnable() => KeyHints.LetPlay(false);

    private void WriteNames()
    {
        foreach (var (text, map) in _names) text.Value = ((IEntity)map).Name.Translate();
    }

    private void Go(IMapEntity map)
    {
        _goal = map;
        if (Scenes?.CurrentMap == map)
        {
            Enter();
            return;
        }

        World.Find<Skirmish>()?.Close();
        ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, map.Path.ToLowerInvariant(), true);
    }

    /// <summary>What stands in the new scene hears of pages from its first frame on.</summary>
    private IEnumerator EnterSoon()
    {
        yield return EndOfFrame.Wait;
        yield return null;
        Enter();
    }

    private void Enter()
    {
        _goal = null;
        Pages.Open(Page.Battle);
    }
}
