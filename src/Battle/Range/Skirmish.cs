using System.Collections;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Begins a match as soon as the player comes, and again when he comes back after its end.</summary>
public class Skirmish : VelmoreBase, ISubscriber
{
    /// <summary>The services of the match. They would go on into the next scene.</summary>
    public SceneObject? match;

    /// <summary>Nobody should see it yet.</summary>
    public bool IsBeginning { get; private set; }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.SetPage) return;
        if (parameters.Get<Page>() == Page.Battle) Begin();
        // Whoever leaves the table of an ended match doesn't come back to it.
        else if (match?.GetComponent<GameRules>()?.Processor is { Phase: GamePhase.Result } rules) rules.OnStartExit();
    }

    /// <summary>
    /// Takes the match out of the world. Whoever goes elsewhere does it first: the way to another scene is a way to battle too, on
    /// which an ended match would begin anew.
    /// </summary>
    public void Close()
    {
        match?.GetComponent<LocalMatch>()?.Stop();
        match?.Destroy();
        match = null;
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Begin();
    }

    protected override void OnDestroy()
    {
        Close();
    }

    private void Begin()
    {
        if (IsBeginning || match?.GetComponent<LocalMatch>() is not { IsRunning: false } || match.GetComponent<UnitsLoader>() is not { } units) return;
        IsBeginning = true;
        StartRoutine(Open(units));
    }

    /// <summary>One thing in a frame: the scene's own first frame is long enough.</summary>
    private IEnumerator Open(UnitsLoader units)
    {
        yield return null;
        // Before the first bot asks for a way.
        World.Navigation.Prepare();
        yield return null;
        while (units.Container.Count == 0)
        {
            yield return null;
            units.Load();
        }

        World.Find<BonusesLoader>()?.Renew();
        yield return null;
        units.Show();
        yield return null;
        ExtensionsBase.Reaction(StaticType.UI, Message.ToBattle);
        IsBeginning = false;
        yield return new WaitSeconds(0.1f);
        ExtensionsBase.Reaction(StaticType.UI, Message.LevelLoaded);
    }
}
