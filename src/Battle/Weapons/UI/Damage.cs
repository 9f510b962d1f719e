using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A number that jumps out of whoever was hit, in one of four ways.</summary>
public class Damage : ItemContext, IUIItem
{
    private const float Seconds = 0.85f;

    /// <summary>The share of its way that it flies. It begins beside the numbers before it.</summary>
    private const float Far = 0.55f;

    /// <summary>Where the ways lead, in units of the interface: aside, as the name stands above.</summary>
    private static readonly Vector2[] Ways = [new(-150, 15), new(150, 15), new(-125, -75), new(125, -75)];

    public Text? label;

    /// <summary>Of a hit in the head, and of one that the player himself takes; others have the label's own colour.</summary>
    public Color head = new(1, 0.58f, 0.2f);
    public Color taken = new(1, 0.36f, 0.3f);

    private float _size = 1;
    private Vector2 _way;
    private float _age;

    public UIItemType ItemType => UIItemType.ItemDamageContext;

    public void Initialize(params object?[] parameters)
    {
        Init(parameters.Get<Vector3>(), parameters.Get<Camera>(), parameters.Get<float>(), parameters.Get<Transform>());
        // In turn, so that quick hits don't lie on each other.
        _way = Ways[parameters.Int() % Ways.Length];
        if (parameters.Get<HitRole>() == HitRole.Taken) Style(taken, 0.7f);
        else if (parameters.Get<ColliderType>() == ColliderType.Head) Style(head, 1.35f);
    }

    public void Init(Vector3 position, Camera? camera, float damage, Transform? target)
    {
        mainCamera = camera;
        canvasScaler = Object.GetComponentInParent<Canvas>();
        if (camera.Exists() && canvasScaler.Exists()) Rect.AnchoredPosition = PlaceOf(position + localOffset, camera, canvasScaler);

        label?.Value = DeviceText.Whole(damage);
        SetTarget(target);
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnStart() => Show();

    protected override void OnFrame()
    {
        if (target is { Object.IsDestroyed: true }) target = null;
        base.OnFrame();
        _age += World.Time.Delta;
        if (_age < Seconds) Show();
        else DestroySelf();
    }

    private void Style(Color color, float size)
    {
        label?.Color = color;
        _size = size;
    }

    /// <summary>Grows out at once, flies off and fades.</summary>
    private void Show()
    {
        if (label == null) return;
        var part = _age / Seconds;
        label.Rect.AnchoredPosition = _way * (1 - (Far * (1 - part) * (1 - part)));
        label.Transform.LocalScale = new Vector3(_size * (part < 0.15f ? 0.6f + (part * 5) : 1.35f - (MathF.Min(part - 0.15f, 0.2f) * 1.75f)));
        label.Color = label.Color.WithAlpha(Math.Clamp((1 - part) * 3, 0, 1));
    }
}
