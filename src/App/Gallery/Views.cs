using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Fixed views of a scene on a camera of their own, over the player's: V goes on to the next, and after the last one back to the player.</summary>
public sealed class Views : Component
{
    private int _shown;

    /// <summary>Places of the camera and its turns, one after the other.</summary>
    public Vector3[] At { get; set; } = [];

    protected override void OnFrame()
    {
        if (!World.Input.ButtonPressed("SwitchCamera")) return;
        _shown = (_shown + 1) % ((At.Length / 2) + 1);
        GetComponent<Camera>()!.Enabled = _shown > 0;
        if (_shown == 0) return;
        Transform.LocalPosition = At[(_shown - 1) * 2];
        Transform.LocalEuler = At[(_shown * 2) - 1];
    }
}
