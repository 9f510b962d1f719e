namespace Varnok.Engine;

/// <summary>Does something when it is tapped.</summary>
public sealed class Button : Selectable
{
    public event Action? Click;

    /// <summary>Takes off all listeners, those of its template included.</summary>
    public void ClearClicks() => Click = null;

    /// <summary>Acts as if it had been tapped; a disabled button does nothing.</summary>
    public void Press()
    {
        if (IsUsable) Click?.Invoke();
    }

    protected override void OnTap(PointerEvent pointer) => Click?.Invoke();

    internal override void PressByKey() => Press();
}
