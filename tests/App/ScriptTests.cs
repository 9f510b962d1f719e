/*
 * Runs scripts against a small scene without a window: a canvas with the button Buy, labelled "Buy
 * it", whose clicks raise _taps. A script goes in through Run, which throws a ScriptFault for what
 * does not hold, or through Converse, which answers each command in text. The constructor builds
 * the scene and steps it once before any script runs.
 */
using Varnok.App;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class ScriptTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly ScriptRunner _runner;
    private int _taps;

    public ScriptTests()
    {
        // Time passes for the runner only through the first callback, which steps the host; the
        // other two do nothing here.
        _runner = new ScriptRunner(_host.World, frames => _host.Step(frames), _ => { }, (_, _) => { });
        // Like the game's console, which counts in pixels.
        new SceneObject("Console", rect: true).AddComponent<Canvas>(canvas => canvas.Scaling = CanvasScaling.Pixels);
        var screen = new SceneObject("Screen", rect: true);
        screen.AddComponent<Canvas>();
        var button = Rectangle("Buy", screen);
        button.AddComponent<Image>();
        button.AddComponent<Button>().Click += () => _taps++;
        var text = new SceneObject("Label", button, rect: true);
        text.AddComponent<Text>(shown => shown.Value = "Buy it");
        _host.Step();
    }

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Each script has to end in exactly one click, whether it names the path, the object, the text
    /// on it or a place, or presses and lets go three frames later.
    /// </summary>
    [Theory]
    [InlineData("tap \"Screen/Buy\"")]
    [InlineData("tap Buy # by its name")]
    [InlineData("tap \"Buy it\"")]
    [InlineData("tap 960 540")]
    [InlineData("until visible Buy 10\nexpect text Buy \"Buy it\"\nexpect hidden Sell\ndown Buy\nwait 3\nup")]
    public void TapsWhatThePlayerSees(string script)
    {
        _runner.Run("script", script);
        Assert.Equal(1, _taps);
    }

    [Theory]
    [InlineData("tap Sell", "script:1: there is no visible 'Sell'")]
    [InlineData("wait 1\nexpect visible Sell", "script:2: 'Sell' is not visible")]
    [InlineData("until hidden Buy 5", "script:1: 'Buy' is not hidden after 5 frames")]
    [InlineData("expect text Buy 7", "script:1: 'Buy' shows \"Buy it\", not \"7\"")]
    [InlineData("tap 960", "script:1: a number is missing")]
    [InlineData("wait 5 6", "script:1: '6' is too much")]
    [InlineData("key 65", "script:1: there is no key '65'")]
    [InlineData("jump", "script:1: there is no command 'jump'")]
    public void WhatDoesNotHoldFailsWithItsLine(string script, string fault)
    {
        Assert.Equal(fault, Assert.Throws<ScriptFault>(() => _runner.Run("script", script)).Message);
    }

    [Fact]
    public void EachCommandIsAnsweredAndAFaultEndsNothing()
    {
        using var commands = new StringReader("tap Sell\ntap Buy");
        using var answers = new StringWriter { NewLine = "\n" };

        // One failed command makes the answer false, though the tap after it still lands.
        Assert.False(_runner.Converse(commands, answers));
        Assert.Equal("there is no visible 'Sell'\nok\n", answers.ToString());
        Assert.Equal(1, _taps);
    }

    [Fact]
    public void PlacesAreUnitsOfTheInterfaceInASmallWindowToo()
    {
        ((CountingRenderer)_host.World.Renderer).Size = new(960, 540);
        _host.Step();

        // This place lies outside a window of 960 by 540 pixels, so the tap can only land if it is
        // not read as pixels.
        _runner.Run("script", "tap 1000 560");

        Assert.Equal(1, _taps);
    }

    [Fact]
    public void CoveredObjectCannotBeTapped()
    {
        // The last root is the screen, so the curtain becomes a later sibling of the button, with
        // the same size, and covers it.
        Rectangle("Curtain", _host.World.Roots[^1]).AddComponent<Image>();
        _host.Step();

        var fault = Assert.Throws<ScriptFault>(() => _runner.Run("script", "tap Buy"));

        Assert.Contains("'Screen/Curtain' lies over it", fault.Message);
        Assert.Equal(0, _taps);
    }

    private static SceneObject Rectangle(string name, SceneObject parent)
    {
        var item = new SceneObject(name, parent, rect: true);
        item.Rect.Size = new(200, 80);
        return item;
    }
}
