using System.Collections;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Begins a match as soon as the player comes, and again when he comes back after its end.</summary>
public class Skirmish : VelmoreBase, ISubscriber
{
    /// <summary>The services of the match. They would go on into the next scene.</summary>
    public SceneObject? match;

    private bool _isBeginning;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetPage && parameters.Get<Page>() == Page.Battle) Begin();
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
        // Before the first bot asks for a way, and the scene is seen.
        World.Navigation.Prepare();
        Begin();
    }

    protected override void OnDestroy()
    {
        Close();
    }

    private void Begin()
    {
        if (_isBeginning || match?.GetComponent<LocalMatch>() is not { IsRunning: false } || match.GetComponent<UnitsLoader>() is not { } units) return;
        _isBeginning = true;
        StartRoutine(Open(units));
    }

    private IEnumerator Open(UnitsLoader units)
    {
        while (units.Container.Count == 0)
        {
            yield return null;
            units.Load();
        }

        World.Find<BonusesLoader>()?.Renew();
        units.Show();
        ExtensionsBase.Reaction(StaticType.UI, Message.ToBattle);
        _isBeginning = false;
        yield return new WaitSeconds(0.1f);
        ExtensionsBase.Reaction(StaticType.UI, Message.LevelLoaded);
    }
}
