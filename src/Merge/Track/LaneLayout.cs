/*
 * Asks for rows of full height, then shares the height it really got equally among the children.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Shares a height among lanes: few lanes are high and gather in the middle, many get lower.</summary>
public sealed class LaneLayout : LayoutGroup
{
    public float MaxHeight { get; set; } = 160;

    public override float PreferredWidth => 0;

    public override float PreferredHeight(float width) => (MaxHeight * Object.Children.Length) + Padding.Y + Padding.W;

    protected override void Arrange()
    {
        var lanes = Object.Children;
        if (lanes.Length == 0) return;
        var room = InnerSize;
        // Of 600, three lanes take 160 each and leave 120 over; five shrink to 120 each.
        var height = MathF.Min(MaxHeight, room.Y / lanes.Length);
        var top = Padding.W + ((room.Y - (height * lanes.Length)) * ChildAlign.Y);
        for (var i = 0; i < lanes.Length; i++)
        {
            var lane = lanes[i].Rect;
            lane.AnchorMin = lane.AnchorMax = new Vector2(0, 1);
            lane.Size = new Vector2(room.X, height);
            // The second term offsets the pivot, so that the lane's top left corner lands on the
            // first.
            lane.AnchoredPosition = new Vector2(Padding.X, -top - (height * i)) + (lane.Size * new Vector2(lane.Pivot.X, lane.Pivot.Y - 1));
        }
    }
}
