using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>One picture of a crop with its shadow.</summary>
public class PlantPair : Component
{
    public Image? plant;
    public Image? shadow;
}
