using Varnok.Engine;

namespace Varnok;

/// <summary>A unit's tie to a match on this device.</summary>
public class LocalSync : SenderComponent, ISync, IHighlightable
{
    public bool IsLocal => true;
    public bool IsMine { get; set; }
    public int ViewID { get; set; }
    public string NickName { get; set; } = "";
    public int Team { get; set; }

    /// <summary>How many others he has taken out in this match.</summary>
    public int Frags { get; set; }

    public int Deaths { get; set; }
    public string Label => NickName;
    public Transform Pivot => Transform.FindRecursively("Head") ?? Transform;
}
