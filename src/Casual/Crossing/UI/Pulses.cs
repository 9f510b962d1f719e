using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

internal static class Pulses
{
    /// <summary>Grows for a moment, so that a new value is noticed.</summary>
    public static void Pulse(this Text text) => text.Transform.TweenScale(null, Vector3.One, new Vector3(1.3f), 0.05f, TweenMode.PingPong, 1);
}
