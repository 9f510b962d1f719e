using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>A made-up scene: pictures with texts on circles, all of them moving in every frame.</summary>
internal sealed class MovingPictures : Component
{
    private Vector2 _middle;
    private float _phase;

    public static void Create(int count)
    {
        var world = World.Current;
        var root = new SceneObject("Moving", rect: true);
        root.AddComponent<Canvas>();
        var picture = world.Sprites.Get("icons/gold");
        for (var i = 0; i < count; i++)
        {
            var item = new SceneObject("Picture", root, rect: true);
            item.Rect.Size = new Vector2(48, 48);
            item.AddComponent<Image>(image => image.Sprite = picture);
            var text = new SceneObject("Text", item, rect: true);
            text.Rect.Stretch();
            text.AddComponent<Text>(shown => shown.Value = $"{i % 100}");
            var place = new Vector2(world.Random.Range(-800f, 800f), world.Random.Range(-400f, 400f));
            item.AddComponent<MovingPictures>(moving => (moving._middle, moving._phase) = (place, i));
        }
    }

    protected override void OnFrame()
    {
        var (sin, cos) = MathF.SinCos((float)World.Time.Now + _phase);
        Rect.AnchoredPosition = _middle + (new Vector2(cos, sin) * 60);
    }
}
