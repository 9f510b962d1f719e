/*
 * Scatters a fixed set of crests over a square ahead of the camera and reuses them. OnStart
 * creates them; OnFrame ages, drifts and scales them, and moves each to a new random place when
 * its life ends. _crests and _ages share an index; without a template both stay empty and nothing
 * is drawn.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Small crests that come and go on the water where the camera looks.</summary>
public class Waves : VelmoreBase
{
    private const float Seconds = 3.5f;
    private const float Drift = 0.8f;

    public Template? crest;
    public int count = 90;
    public float radius = 60;

    private Transform[] _crests = [];
    private float[] _ages = [];
    private Vector3 _middle;
    private float _wait;

    protected override void OnStart()
    {
        if (crest == null) return;
        _crests = [.. Enumerable.Range(0, count).Select(_ => crest.Create(Object).Transform)];
        // Spreads the ages over one life so that the crests don't pulse together: of 90, number 45
        // starts at 1.75 s.
        _ages = [.. _crests.Select((_, i) => Seconds * i / count)];
        _middle = Middle();
        foreach (var wave in _crests) Place(wave);
    }

    protected override void OnFrame()
    {
        // Searching for the camera is limited to about twice a second.
        if ((_wait -= World.Time.Delta) <= 0) (_middle, _wait) = (Middle(), 0.5f);
        for (var i = 0; i < _crests.Length; i++)
        {
            _ages[i] += World.Time.Delta;
            if (_ages[i] >= Seconds)
            {
                _ages[i] = 0;
                Place(_crests[i]);
            }

            _crests[i].Position += new Vector3(0, 0, -Drift * World.Time.Delta);
            // The sine is 0 at age 0 and 1 at 1.75 s, so a crest has no size when it jumps.
            _crests[i].LocalScale = new Vector3(MathF.Sin(_ages[i] / Seconds * MathF.PI));
        }
    }

    private Vector3 Middle() => World.FindAll<Camera>().MaxBy(static camera => camera.Depth) is { } camera
        ? camera.Transform.Position + (camera.Transform.Forward * radius)
        : Transform.Position;

    private void Place(Transform wave) =>
        wave.Position = new Vector3(_middle.X + World.Random.Range(-radius, radius), Transform.Position.Y, _middle.Z + World.Random.Range(-radius, radius));
}
