using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Marks a button while it, or else the window that it opens, has something to take.</summary>
public sealed class GiftMark : UIBase
{
    public SceneObject? mark;

    protected override void OnStart() => mark?.SetActive(false);

    /// <summary>Hiding the button's page ends the watch.</summary>
    protected override void OnEnable() => StartRoutine(Watch());

    private IEnumerator Watch()
    {
        yield return null;
        var page = GetComponent<UIButtonSetPage>()?.page;
        var giver = GetComponent<IGiver>() ?? World.FindAll<Window>(includeInactive: true).Find(window => window.pages.Contains(page ?? Page.None)) as IGiver;
        while (giver != null)
        {
            // A new player has enough to look at.
            mark?.SetActive(DataTutorial is not { IsCompleted: false } && giver.HasGift);
            yield return new WaitSeconds(1);
        }
    }
}
