/*
 * Keeps a bubble with a text or a picture beside a figure by projecting the figure's head onto the
 * interface. Initialize takes the side and the Transform to follow from its parameters and places
 * the bubble at once, and OnFrame then places it anew through Follow. The two subclasses let the
 * base do this first and add their own content afterwards. Once the target is gone, Follow calls
 * Leave instead of moving: the picture bubble destroys itself, while the text bubble stays where
 * it was last.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A bubble that stays beside somebody in the world.</summary>
public abstract class ItemEmotion : UIBase, IUIItem
{
    public Image? bubleImage;
    public Sprite? leftBubleSprite;
    public Sprite? rightBubleSprite;

    /// <summary>From the head of whom it follows, in units of the interface.</summary>
    public Vector2 offsetPosition = new(-60, -30);

    public bool isRightSide;

    protected Transform? Root { get; private set; }

    public abstract UIItemType ItemType { get; }

    public int ID => Object.Id;

    public virtual void Initialize(params object?[] parameters)
    {
        isRightSide = parameters.Get<bool>();
        Root = parameters.Get<Transform>();
        bubleImage?.Sprite = isRightSide ? rightBubleSprite : leftBubleSprite;
        Follow();
    }

    public void DestroySelf() => Object.Destroy();

    public void Move(int index) { }

    protected override void OnFrame() => Follow();

    /// <summary>Whom it belonged to is gone.</summary>
    protected virtual void Leave() { }

    private void Follow()
    {
        // The pattern also fails for a null Root, so Root.Object is read on the right only when
        // there is a living target.
        if (Root is not { Object.IsDestroyed: false } || Root.Object.GetComponent<Enemy>() is { IsGone: true })
        {
            Leave();
            return;
        }

        if (MainCamera is not { } camera || Object.Parent is not { } parent) return;
        var head = new Vector3(0, Root.Object.GetComponent<Figure>()?.height ?? 0, 0);
        // The viewport point counts from the middle as a share of the parent's size: at 0.75 on a
        // parent 800 wide it gives 0.25 * 800 = 200, and the default offset of -60 makes that 140.
        var seen = camera.Camera.ToViewport(Root.Position + head);
        Rect.AnchoredPosition = offsetPosition + ((new Vector2(seen.X, seen.Y) - new Vector2(0.5f)) * parent.Rect.Size);
    }
}

/// <summary>Somebody says something.</summary>
public class ItemTextEmotion : ItemEmotion
{
    public Text? emotionTextPlacer;

    [ContentKey("text")]
    public string defaultEmotionTextKey = "";

    public override UIItemType ItemType => UIItemType.ItemTextEmotion;

    public override void Initialize(params object?[] parameters)
    {
        base.Initialize(parameters);
        // A missing or empty text falls back to the default key, and whichever is taken goes
        // through Translate.
        emotionTextPlacer?.Value = (parameters.Str() is { Length: > 0 } text ? text : defaultEmotionTextKey).Translate();
    }
}

/// <summary>Somebody feels something.</summary>
public class ItemSpriteEmotion : ItemEmotion
{
    public Image? emotionImage;
    public Sprite? defaultEmotionSprite;

    public override UIItemType ItemType => UIItemType.ItemSpriteEmotion;

    public override void Initialize(params object?[] parameters)
    {
        base.Initialize(parameters);
        emotionImage?.Sprite = parameters.Get<Sprite>() ?? defaultEmotionSprite;
    }

    protected override void Leave() => DestroySelf();
}
