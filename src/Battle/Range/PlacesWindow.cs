using System.Collections;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>The range's first page: leads to each of its scenes.</summary>
public class PlacesWindow : Window
{
    public Template? button;

    public Transform? list;

    /// <summary>Leads back to where the player was.</summary>
    public Button? playOn;

    private static readonly PerWorld<bool> WasOut = new();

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

        playOn.OnPress(() =>
        {
            if (_goal == null) Enter();
        });
        playOn?.Object.SetActive(WasOut.Value);
        WriteNames();
    }

    /// <summary>Nobody leaves while the chosen place is read: he would be there before it knows.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (_goal == null) base.Close(timeout, parameters);
    }

    protected override void OnEnable()
    {
        KeyHints.LetPlay(false);
        ShowHandsAndWords(false);
    }

    /// <summary>Whoever opens something else while the place is read has changed his mind.</summary>
    protected override void OnDisable()
    {
        _goal = null;
        ShowHandsAndWords(true);
    }

    /// <summary>One's own hands and words in the air would stand behind the tiles. What is written on signs stays.</summary>
    private static void ShowHandsAndWords(bool value)
    {
        foreach (var eyes in World.Current.FindAll<FirstPersonCamera>()) eyes.handsCamera?.Enabled = value;
        foreach (var words in World.Current.FindAll<WorldText>(includeInactive: true))
            if (words.Facing != Facing.Object) words.Enabled = value;
    }

    private void WriteNames()
    {
        foreach (var (text, map) in _names) text.Value = ((IEntity)map).Name.Translate();
    }

    /// <summary>Whoever chooses the place where he is begins it anew; "Play on" leads back.</summary>
    private void Go(IMapEntity map)
    {
        if (_goal != null) return;
        _goal = map;
        var isNew = !WasOut.Value;
        WasOut.Value = true;
        if (isNew && Scenes?.CurrentMap == map)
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
        do yield return null;
        while (World.Find<Skirmish>() is { IsBeginning: true });
        Enter();
    }

    private void Enter()
    {
        _goal = null;
        Pages.Open(Page.Battle);
    }
}
