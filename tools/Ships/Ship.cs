using Varnok.Ships.Drawing;
using Varnok.Ships.Parts;

namespace Varnok.Ships;

/// <summary>One ship: what it is, the water it lies in and its parts, back to front.</summary>
public sealed record Ship(string Name, double Aft, double Fore, params IPart[] Parts)
{
    public Canvas Draw()
    {
        var canvas = new Canvas();
        foreach (IPart part in Parts)
        {
            part.Draw(canvas);
        }
        new Wave(Aft, Fore).Draw(canvas);
        return canvas;
    }
}
