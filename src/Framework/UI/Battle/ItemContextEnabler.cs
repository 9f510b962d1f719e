using Varnok.Engine;

namespace Varnok;

/// <summary>Switches the buttons over the world's objects on and off together. They start hidden. No game uses it.</summary>
public class ItemContextEnabler : Component
{
    /// <summary>Those of the whole scene if none are named.</summary>
    public List<IButtonContext> buttons = [];

    public void Check(bool show)
    {
        if (buttons.Count == 0) buttons = [.. World.Roots.SelectMany(static root => root.GetComponentsInChildren<IButtonContext>())];
        foreach (var button in buttons) button.Object.SetActive(show);
    }

    protected override void OnStart() => Check(false);
}
