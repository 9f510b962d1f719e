using Varnok.Engine;

namespace Varnok;

/// <summary>Tells on a full board how to make room. It goes as soon as there is room.</summary>
public sealed class FullBoardCaption : UIBase
{
    public Text? text;

    private DataSlots? _slots;
    private WayOut? _way;

    protected override void OnEnable()
    {
        _slots = GetDatas<DataSlots>(ReferenceType.Slots);
        Follow(_slots, Look);
        _way = null;
        Look();
    }

    protected override void OnDisable() => Unfollow();

    private void Look()
    {
        if (_slots == null) return;
        if (_slots.GetFree() != null)
        {
            Object.SetActive(false);
            return;
        }

        var way = _slots.GetWayOut();
        if (way == _way) return;
        _way = way;
        text?.Value = (way switch
        {
            WayOut.Merge => "board_full",
            WayOut.CallBack => "board_full_call",
            _ => "board_full_bin",
        }).Translate();
    }
}
