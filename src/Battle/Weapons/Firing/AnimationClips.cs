namespace Varnok.WEAPONS;

/// <summary>The clips of one thing that hands do; any of them will do.</summary>
public class AnimationClips
{
    public string name = "";
    public int layer;
    public HandsAnimationType type = HandsAnimationType.None;
    public string[] clips = [];

    public int Layer => layer;
    public HandsAnimationType Type => type;
    public string[] Clips => clips;
}
