using Varnok.Engine;

namespace Varnok;

/// <summary>Tells on a full board how to make room, and shows the bin when that is the only way.</summary>
public sealed class FullBoardCaption : UIBase
{
    public Text? text;
    public ButtonRemoveUnitSarvanes? bin;

    protected override void OnEnable()
    {
        if (GetDatas<DataSlots>(ReferenceType.Slots)?.GetWayOut() is not { } way) return;
        text?.Value = (way switch
        {
            WayOut.Merge => "board_full",
            WayOut.CallBack => "board_full_call",
            _ => "board_full_bin",
        }).Translate();
        if (way == WayOut.Bin) bin?.Show(true);
    }

    protected override void OnDisable()
    {
        if (bin.Exists()) bin.Show(false);
    }
}
