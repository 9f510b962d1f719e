using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Covers the way to a battle with the loading page, and opens the battle when its level is there.</summary>
public class LoadingPage : VelmoreBase, ISubscriber
{
    private bool _isLoading;

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ToBattle when parameters.Get<IMapEntity>() != null:
                _isLoading = true;
                break;
            // The player's unit opens the battle as soon as it is there.
            case Message.SetPage when _isLoading && parameters.Get<Page>() == Page.Battle:
                StartRoutine(Cover());
                break;
            case Message.LevelLoaded when _isLoading && parameters.Get<bool>():
                _isLoading = false;
                StartRoutine(Open());
                break;
        }
    }

    protected override void OnCreate() => Object.SurviveScenes();

    protected override void OnStart() => Listen(StaticType.UI);

    private static IEnumerator Cover()
    {
        yield return EndOfFrame.Wait;
        Pages.Open(Page.Loading);
    }

    /// <summary>By then the unit stands in its place.</summary>
    private static IEnumerator Open()
    {
        yield return new WaitSeconds(0.1f);
        Pages.Open(Page.Battle);
    }
}
