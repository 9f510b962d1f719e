using Varnok.Engine;

namespace Varnok;

/// <summary>Knows whether the player sees the bay, or a window lies over it.</summary>
public class MainPage : VelmoreBase, ISubscriber
{
    private static readonly PerWorld<MainPage> Present = new();

    private bool _isOpen = true;

    /// <summary>True while no window is open; the captain's hints do not count as one.</summary>
    public static bool IsOpen => Present.Value is not { _isOpen: false };

    /// <summary>Where a window leads back to that opens now. A hint has said what it had to say.</summary>
    public static Page WayBack => IsOpen ? Page.Base : UI?.CurrentPage ?? Page.Base;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.SetPage) return;
        _isOpen = parameters.Get<Page>() is Page.Base or Page.Main or Page.CharacterMessage;
    }

    protected override void OnCreate()
    {
        Present.Value = this;
        Listen(StaticType.UI);
    }

    protected override void OnDestroy()
    {
        if (Present.Value == this) Present.Value = null;
    }
}
