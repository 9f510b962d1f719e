/*
 * Plays one particle effect on a canvas in a headless host and counts the quads drawn after the
 * burst, during the stream and after the end.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class ParticleEffectTests
{
    [Fact]
    public void ABurstAndAStreamLiveAndEnd()
    {
        using var host = new HeadlessHost();
        var canvas = new SceneObject("canvas", null, rect: true);
        canvas.AddComponent<Canvas>();
        var effect = new SceneObject("effect", canvas, rect: true).AddComponent<ParticleEffect>();
        effect.PlayOnEnable = false;
        effect.Stop(clear: true);
        effect.Settings = new ParticleSettings { Burst = 5, Rate = 60, Duration = 0.5f, Life = new(0.2f, 0.2f) };
        var renderer = (CountingRenderer)host.World.Renderer;

        effect.Play();
        host.Step();
        Assert.InRange(renderer.Quads, 5, 7);
        host.Run(0.4);
        // The burst has died by now; 60 a second living 0.2 seconds leave about 12.
        Assert.InRange(renderer.Quads, 10, 14);
        host.Run(0.5);
        // Duration and life together last 0.7 seconds, and 0.9 have passed.
        Assert.False(effect.IsPlaying);
        Assert.Equal(0, renderer.Quads);
        Assert.Empty(host.Errors);
    }
}
