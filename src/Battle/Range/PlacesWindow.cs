using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>The range's first page: leads to each of its scenes.</summary>
public class PlacesWindow : Window
{
    public Template? button;
    public Transform? list;

    private IMapEntity? goal;

    private static ISceneManager? Scenes => ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.LevelLoaded && goal != null) Enter();
    }

    public override void Initialize()
    {
        base.Initialize();
        foreach (var map in Scenes?.Maps ?? [])
        {
            if (button?.Create(list?.Object) is not { } made) continue;
            made.GetComponentInChildren<Text>()?.Value = ((IEntity)map).Name.Translate();
            made.GetComponent<Button>().OnPress(() => Go(map));
        }
    }

    protected override void OnEnable() => KeyHints.LetPlay(false);

    private void Go(IMapEntity map)
    {
        goal = map;
        if (Scenes?.CurrentMap == map) Enter();
        else ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, map.Path.ToLowerInvariant(), true);
    }

    private void Enter()
    {
        goal = null;
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
    }
}
