/*
 * Fades the camera's background and the paper rows from one hour's colours to another's. SetHour
 * picks the two hours and resets the share, which OnFrame then raises to 1. Both repaint through
 * Paint.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The colours of an hour.</summary>
public class Hour
{
    public Color sky = Color.White;
    public Color horizon = Color.White;
    public Color light = Color.White;
    public Color hills = Color.White;
    public Color clouds = Color.White;
    public Color sea = Color.White;
}

/// <summary>The stage of paper behind and before the islands. Each part of the way has its own hour.</summary>
public class Backdrop : VelmoreBase
{
    private const float ChangeTime = 2.5f;

    public List<Hour> hours = [];
    public Camera? camera;

    private BackdropRow[]? _rows;
    private Hour _from = new();
    private Hour _to = new();
    private float _share = 1;

    public void SetHour(int number, bool atOnce = false)
    {
        if (hours.Count == 0) return;
        _from = _to;
        // Numbers past the end wrap round: with 4 hours, 5 gives hours[1]. The number must not be
        // negative.
        _to = hours[number % hours.Count];
        _share = atOnce ? 1 : 0;
        Paint();
    }

    protected override void OnFrame()
    {
        if (_share >= 1) return;
        _share = Math.Min(1, _share + (World.Time.Delta / ChangeTime));
        Paint();
    }

    private void Paint()
    {
        camera?.Background = Mix(static hour => hour.sky);
        // The rows are gathered at the first painting and kept, so one added below this object
        // later gets no colour.
        _rows ??= [.. Object.GetComponentsInChildren<BackdropRow>()];
        foreach (var row in _rows) row.Paint(Mix(row.ColorOf));
    }

    private Color Mix(Func<Hour, Color> part) => Color.Lerp(part(_from), part(_to), _share);
}
