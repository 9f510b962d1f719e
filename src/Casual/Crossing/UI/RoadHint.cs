/*
 * Shows the game controller's hint during play and hides its own object otherwise, checking again
 * on each page change or progress message.
 */
using Varnok.Engine;
using Varnok.QUORLAND;

namespace Varnok.UI.TANVEL;

/// <summary>What the level has to say about the road before the chain.</summary>
public class RoadHint : VelmoreBase, ISubscriber
{
    public Text? hint;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message is Message.SetPage or Message.GameProgress) Refresh();
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Refresh();
    }

    private void Refresh()
    {
        // The key is null on another page, without a GameControllerTanvel, or when its Hint is
        // null.
        var key = UI?.CurrentPage == Page.GameMode ? (ExtensionsBase.Instance(StaticType.GameManager) as GameControllerTanvel)?.Hint : null;
        Object.SetActive(key != null);
        hint?.Value = key.Translate();
    }
}
