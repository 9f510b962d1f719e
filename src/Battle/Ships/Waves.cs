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

    private Transform[] crests = [];
    private float[] ages = [];
    private Vector3 middle;
    private float wait;

    protected override void OnStart()
    {
        if (crest == null) return;
        crests = [.. Enumerable.Range(0, count).Select(_ => crest.Create(Object).Transform)];
        ages = [.. crests.Select((_, i) => Seconds * i / count)];
        middle = Middle();
        foreach (var wave in crests) Place(wave);
    }

    protected override void OnFrame()
    {
        if ((wait -= World.Time.Delta) <= 0) (middle, wait) = (Middle(), 0.5f);
        for (var i = 0; i < crests.Length; i++)
        {
            ages[i] += World.Time.Delta;
            if (ages[i] >= Seconds)
            {
                ages[i] = 0;
                Place(crests[i]);
            }

            crests[i].Position += new Vector3(0, 0, -Drift * World.Time.Delta);
            crests[i].LocalScale = new Vector3(MathF.Sin(ages[i] / Seconds * MathF.PI));
        }
    }

    private Vector3 Middle() => World.FindAll<Camera>().MaxBy(static camera => camera.Depth) is { } camera
        ? camera.Transform.Position + (camera.Transform.Forward * radius)
        : Transform.Position;

    private void Place(Transform wave) =>
        wave.Position = new Vector3(middle.X + World.Random.Range(-radius, radius), Transform.Position.Y, middle.Z + World.Random.Range(-radius, radius));
}
