/*
 * Scales its object by the larger window-to-picture ratio, but not below 1, whenever the parent's
 * size has changed.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Enlarges the yard's picture where the window is larger than it.</summary>
public class GardenScale : VelmoreBase
{
    private Vector2 _window;

    protected override void OnCreate() => Fit();

    protected override void OnFrame() => Fit();

    private void Fit()
    {
        if (Object.Parent?.Transform is not RectTransform { Size: var window } || window == _window) return;
        _window = window;
        var picture = DataLorrish.Current.Row.backgroundSize;
        // A 1000 by 500 picture in a 1200 by 900 window gets max(1.2, 1.8) = 1.8.
        var scale = picture is { X: > 0, Y: > 0 } ? MathF.Max(1, MathF.Max(window.X / picture.X, window.Y / picture.Y)) : 1;
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
