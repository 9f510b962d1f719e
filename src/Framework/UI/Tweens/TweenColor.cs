using Varnok.Engine;

namespace Varnok;

/// <summary>Settings of a change of colour. No tween service changes colours, so the picture keeps its own. No game uses it.</summary>
public class TweenColor : TweenBase
{
    public Color startValue = Color.White;
    public Color endValue = Color.White;
    public Image? image;
}
