using Varnok.Engine;

namespace Varnok;

/// <summary>Keeps a place for a creature in the book.</summary>
public class UnitRefLink : VelmoreBase
{
    [ContentKey("row")]
    public string unitID = "";

    public string ID => unitID;
    public RectTransform OwnTransform => Rect;
}
