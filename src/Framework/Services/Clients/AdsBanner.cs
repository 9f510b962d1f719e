using Varnok.Engine;

namespace Varnok;

/// <summary>A strip at the lower edge that stands for a banner; hidden until it is asked for.</summary>
public sealed class AdsBanner : Component
{
    public Image? back;

    public void SetColor(Color color)
    {
        back?.Color = color;
    }
}
