using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Draws the crop of a plot: some pictures of it, each with a life of its own, and a fence.</summary>
public partial class SlotAnimations : UIBase
{
    /// <summary>Carries the picture that all plants of the plot show.</summary>
    public Image? plantImagePrefab;

    /// <summary>The same for their shadows.</summary>
    public Image? shadowImagePrefab;

    public Template? plantRect;

    // The fence's shadows, back left to front right; a fence's picture lies on its shadow and goes with it.
    public Image? fenceBL;
    public Image? fenceBR;
    public Image? fenceFL;
    public Image? fenceFR;
    public Image? fenceBLI;
    public Image? fenceBRI;
    public Image? fenceFLI;
    public Image? fenceFRI;

    /// <summary>Places of plants are offsets from here; later ones lie over earlier ones.</summary>
    public RectTransform? plantsParent;

    private DataPlant? _plant;

    /// <summary>All pictures in the order in which they were made. The plot takes them out when they are harvested.</summary>
    public List<PlantPair> Items { get; } = [];

    public DataPlants Plants => DataLorrish.Current.Plants;

    /// <summary>Adds the pictures of a crop, from the back to the front.</summary>
    public void PlantImages(DataPlant plant)
    {
        _plant = plant;
        var row = plant.Reference!;
        foreach (var spot in PlantLayout.Of(row.seedsDensity))
        {
            var pair = CloneImage(row.seedsAnimation, spot.Index, spot.Position, spot.Scale);
            if (!spot.HasChild) continue;
            // It hangs on its big neighbour and moves with it.
            var child = CloneImage(row.seedsAnimation, spot.Index, spot.Position + new Vector2(6, 2), new Vector2(-0.6f, 0.6f), animate: false, addToItems: false);
            child.Object.SetParent(pair.plant!.Object);
            child.Transform.LocalRotation = Quaternion.Identity;
        }
    }

    /// <summary>Makes a picture, or takes a ready one, and lets it live.</summary>
    public PlantPair CloneImage(SeedsImageAnimation anim, int index, Vector2 pos, Vector2 scale, bool animate = true, PlantPair? plantReady = null, bool addToItems = true)
    {
        var pair = plantReady ?? Create(pos, scale);
        if (plantReady == null && addToItems) Items.Add(pair);
        if (animate) new PlantLife(this, pair, _plant!.Reference!, plantReady != null).Start(anim, index);
        return pair;
    }

    public void Clear()
    {
        foreach (var pair in Items) pair.Object.Destroy();
        Items.Clear();
    }

    private PlantPair Create(Vector2 position, Vector2 scale)
    {
        var pair = plantRect!.Create(plantsParent!.Object).GetComponent<PlantPair>()!;
        pair.Rect.AnchoredPosition = position;
        pair.plant!.Sprite = plantImagePrefab!.Sprite;
        pair.shadow!.Sprite = shadowImagePrefab!.Sprite;
        pair.shadow.Alpha = shadowImagePrefab.Alpha;
        var size = new Vector3(scale * (float)_plant!.Reference!.seedsScale, 1);
        pair.plant.Transform.LocalScale = pair.shadow.Transform.LocalScale = size;
        return pair;
    }
}
