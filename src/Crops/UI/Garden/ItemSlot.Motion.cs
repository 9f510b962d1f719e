/*
 * Moves the coin, the crop, the box and single plants of a plot with tweens. A tap that sows plays
 * SowAnimation; one that collects plays CollectAnimation, which lets a plant hop or throws a copy
 * of it, depending on the crop. Tweens handed to Own get a smaller time scale while the sun bonus
 * is active.
 */
using System.Numerics;
using Varnok.Engine;
using static Varnok.ExtensionMethods;

namespace Varnok.LORRISH;

/// <summary>What jumps and flies on a plot.</summary>
public partial class ItemSlot
{
    /// <summary>
    /// Pairs that are in the air. HopOne leaves them out, as a second hop would take a height in
    /// mid-jump for the ground.
    /// </summary>
    private readonly HashSet<PlantPair> _hopping = [];
    private string _coinAnimation = "";
    private float _coinY;
    private float _cropY;
    private string[] _sowing = [];

    public override void Init()
    {
        base.Init();
        // Both heights are read before a tween has run; read later, they could make a point in
        // mid-air the new rest.
        _coinY = coin!.Rect.AnchoredPosition.Y;
        _cropY = plantIcon!.Rect.AnchoredPosition.Y;
    }

    public void SpawnExp()
    {
        // Added before the message goes out, so a listener already finds the new amount.
        Lorrish.Resource("resources.experience").Increment(25);
        ExtensionsBase.Reaction(StaticType.UI, Message.ExpCollected, expIcon, this);
    }

    public void SpawnBox()
    {
        // The same box is used each time, and the last run left it faded and off its place.
        box!.Rect.AnchoredPosition = Vector2.Zero;
        box.Color = Color.White;
        box.Object.SetActive(true);
        // The first toss decides whether 100 is added to the distance, the one in the next line
        // picks the side.
        var way = _50x50() ? 100 + GetRnd(50, false) : GetRnd(50, false);
        Own(box.Rect.MoveX(_50x50() ? -way : way, 0.4f, Ease.Linear));
        Own(box.Rect.MoveY(100 + GetRnd(100, false), 0.2f, Ease.OutSine));
        Own(box.Rect.MoveY(GetRnd(100, true), 0.2f, Ease.InSine, 0.2f));
        // The box lands after 0.4 seconds and lies there for 2 more before it fades.
        Own(box.Fade(0, 0.1f, Ease.OutSine, 2.4f));
    }

    /// <summary>A coin that bounces as long as gold waits.</summary>
    private void LaunchIconAnimation()
    {
        if (coin!.Object.ActiveSelf) return;
        var tweens = TweenService!;
        // The old sequence is ended before the height is reset, or it would go on pulling at the
        // coin.
        if (_coinAnimation.Length > 0) tweens.Kill(_coinAnimation);
        var rect = coin.Rect;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = _coinY };
        coin.Object.SetActive(true);
        // A move to the resting height serves as a pause of one second, so the sequence lasts 0.2
        // + 0.2 + 1 = 1.4 seconds.
        var rest = rect.MoveY(_coinY, 1, Ease.Linear);
        _coinAnimation = tweens.CreateSequence([rect.MoveY(_coinY + 20, 0.2f, Ease.OutQuart), rect.MoveY(_coinY, 0.2f, Ease.OutBounce), rest]);
        tweens.SetTarget(_coinAnimation, coin);
        Own(_coinAnimation);
    }

    /// <summary>The card gives way under the finger, and the crop hops. Who holds the plot sees it again and again.</summary>
    private void SowAnimation()
    {
        // Holding can sow every 0.1 seconds by default, while this takes 0.22. So the running
        // tweens are stopped and size and height set afresh, or the crop would climb from wherever
        // it was.
        foreach (var id in _sowing) TweenService!.Kill(id);
        var (card, crop) = (plantGO!, plantIcon!.Rect);
        card.LocalScale = new Vector3(0.94f, 0.88f, 1);
        crop.AnchoredPosition = crop.AnchoredPosition with { Y = _cropY };
        _sowing =
        [
            card.Resize(Vector2.One, 0.22f, Ease.OutBack), crop.MoveY(_cropY + 22, 0.08f, Ease.OutQuad), crop.MoveY(_cropY, 0.14f, Ease.InQuad, 0.08f),
        ];
    }

    private void CollectAnimation()
    {
        var row = DataPlant!.Reference!;
        // A follower hops whatever its harvest type says, so this is asked before Clone.
        if (row.harvestType == HarvestType.JumpRandom || row.icon.Contains("follower", StringComparison.Ordinal)) HopOne();
        else if (row.harvestType == HarvestType.Clone) ThrowOne((float)row.seedsScale * 0.8f);
    }

    /// <summary>One of the plants that stand still jumps for joy.</summary>
    private void HopOne()
    {
        var pair = animations!.Items.FindAll(item => !_hopping.Contains(item)).GetAtRandom(0, int.MaxValue, false);
        // Nothing hops when all pairs are in the air or there are none.
        if (pair == null) return;
        _hopping.Add(pair);
        // The pair jumps, so its plant goes on living as it does.
        var (plant, shadow) = (pair.plant!.Rect, pair.shadow!);
        // Taken while the pair stands still; the second half of the jump leads back to these
        // values.
        var (home, alpha, size) = (pair.Rect.AnchoredPosition.Y, shadow.Alpha, shadow.Transform.LocalScale);
        var height = 80 + GetRnd(50, false);
        var shade = shadow.Rect.AnchoredPosition.Y;
        Own(pair.Rect.MoveY(home + height, 0.2f, Ease.OutSine));
        // Landing is what frees the pair for another hop.
        Own(pair.Rect.MoveY(home, 0.2f, Ease.InSine, 0.2f, () => _hopping.Remove(pair)));
        // The shadow moves against the pair by the same height, time and easing; change one and
        // the other has to follow.
        Own(shadow.Rect.MoveY(shade - height, 0.2f, Ease.OutSine));
        Own(shadow.Rect.MoveY(shade, 0.2f, Ease.InSine, 0.2f));
        Own(shadow.Fade(0.1f, 0.1f, Ease.OutSine));
        Own(shadow.Fade(alpha, 0.1f, Ease.InSine, 0.3f));
        Own(shadow.Rect.Resize(new Vector2(size.X, size.Y) * 1.5f, 0.2f, Ease.OutSine));
        Own(shadow.Rect.Resize(new Vector2(size.X, size.Y), 0.2f, Ease.InSine, 0.2f));
    }

    /// <summary>A picked one flies off and is gone.</summary>
    private void ThrowOne(float scale)
    {
        // A copy flies, so the plants on the plot stay as they are.
        var flying = animations!.plantImagePrefab!.CopyTo(harvestParent!);
        var rect = flying.Rect;
        rect.Pivot = new Vector2(0.5f);
        rect.LocalScale = new Vector3(scale, scale, 1);
        rect.AnchoredPosition += new Vector2(0, 100);
        flying.Object.SetAsLastSibling();
        var way = _50x50() ? 100 + GetRnd(200, false) : GetRnd(200, false);
        Own(rect.Turn((60 + GetRnd(120, false)) * (_50x50() ? -1 : 1), 0.8f, Ease.Linear));
        Own(rect.MoveX(_50x50() ? -way : way, 0.8f, Ease.Linear));
        Own(rect.MoveY(300 + GetRnd(100, false), 0.4f, Ease.OutSine));
        Own(flying.Fade(0, 0.2f, Ease.OutSine, 0.5f));
        // The copy has faded by 0.7 seconds; this last tween ends at 0.8 and destroys it.
        Own(rect.MoveY(GetRnd(100, true), 0.4f, Ease.InSine, 0.4f, flying.Object.Destroy));
    }

    /// <summary>The sun hurries everything; what happens on the plots keeps its own time.</summary>
    private void Own(string tween) => TweenService!.SetTimeScale(tween, Lorrish.IsBonusSunActive ? 0.33f : 1);
}
