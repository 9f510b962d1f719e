using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Taps and drags about without a plan: opens and closes windows, moves, buys, tries every button. The same every time.</summary>
internal sealed class RestlessHand(World world, Action step)
{
    public const int Fast = 8;
    private const int FramesPerSecond = 60;

    private readonly ScriptedHand _hand = new(world, step);
    private readonly SharedRandom _random = new(1);

    /// <summary>Plays so many seconds of the game's time.</summary>
    public void Play(int seconds, int speed = Fast)
    {
        world.Time.Scale = speed;
        var until = world.Time.Frame + (seconds * FramesPerSecond / speed);
        while (world.Time.Frame < until) Act();
        world.Time.Scale = 1;
    }

    private void Act()
    {
        switch (_random.Range(0, 8))
        {
            case 0:
                _hand.Press(Key.Escape);
                break;
            case < 4:
                _hand.Drag(Somewhere(), Somewhere());
                break;
            default:
                _hand.Tap(Somewhere());
                break;
        }

        for (var rest = _random.Range(0, 10); rest > 0; rest--) step();
    }

    /// <summary>A place that takes the pointer, if one is found soon.</summary>
    private Vector2 Somewhere()
    {
        var at = Vector2.Zero;
        for (var i = 0; i < 10; i++)
        {
            at = world.Renderer.Size * new Vector2(_random.Value, _random.Value);
            if (world.UI.Hit(at) != null) break;
        }

        return at;
    }
}
