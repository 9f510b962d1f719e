/*
 * Dresses the crop's plot with up to four fence pieces, all read from the crop's row, so
 * plant.Reference must be set. The group picks the sprites and fenceType picks which pieces stand
 * and where. PlantFences gives size and sprites to all four, hides them all, then shows and places
 * the wanted ones, so nothing stays from an earlier crop.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

public partial class SlotAnimations
{
    private static readonly Vector2 Usual = new(150);

    /// <summary>Puts up the fence that a crop wants. Each band of plots has a look of its own.</summary>
    public void PlantFences(DataPlant plant)
    {
        var row = plant.Reference!;
        Image[] all = [fenceBL!, fenceBR!, fenceFL!, fenceFR!];
        var centred = row.fenceType == FenceType.Centered4;
        // The small size of 120 needs both Centered4 and a group other than 0, 2, 6 or 8: group 4
        // centred gets 120, group 4 with CornerTop gets 150.
        foreach (var fence in all) fence.Rect.SizeDelta = !centred || row.group is 0 or 2 or 6 or 8 ? Usual : new Vector2(120);

        var left = ((ReferencePlants)Plants.Reference!).fencesSprites[row.group switch { < 3 => 0, < 6 => 1, < 8 => 2, _ => 3 }];
        var right = left.Replace("left", "right", StringComparison.Ordinal);
        Show(fenceFL!, fenceFLI!, left);
        Show(fenceFR!, fenceFRI!, right);
        // The back pair is crossed: back left wears the right-hand sprite.
        Show(fenceBL!, fenceBLI!, right);
        Show(fenceBR!, fenceBRI!, left);

        (Image Fence, Vector2 Place)[] standing = row.fenceType switch
        {
            FenceType.CornerBot => [(fenceFL!, new(-70, -30)), (fenceFR!, new(110, -30))],
            FenceType.CornerLeft => [(fenceBL!, new(-100, 64)), (fenceFL!, new(-100, 0))],
            FenceType.CornerTop => [(fenceBL!, new(-60, 80)), (fenceBR!, new(100, 60))],
            FenceType.CornerRight => [(fenceBR!, new(118, 51)), (fenceFR!, new(122, -24))],
            FenceType.Centered4 => [(fenceBL!, new(-66, 70)), (fenceBR!, new(100, 60)), (fenceFL!, new(-70, -30)), (fenceFR!, new(110, -30))],
            _ => [],
        };
        foreach (var fence in all) fence.Object.SetActive(false);
        foreach (var (fence, place) in standing)
        {
            fence.Object.SetActive(true);
            fence.Rect.AnchoredPosition = place;
        }
    }

    private static void Show(Image shadow, Image fence, string path)
    {
        shadow.Show(path + "_shadow");
        fence.Show(path);
    }
}
