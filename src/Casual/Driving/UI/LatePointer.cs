using System.Collections;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>
/// Keeps the pointer off a window that appears in the middle of the drive: the button that drives would press it away
/// unseen.
/// </summary>
public class LatePointer : Component
{
    public CanvasGroup group = null!;
    public float delay = 0.5f;

    protected override void OnEnable() => StartRoutine(Open());

    private IEnumerator Open()
    {
        group.Interactable = false;
        yield return new WaitSeconds(delay);
        group.Interactable = true;
    }
}
