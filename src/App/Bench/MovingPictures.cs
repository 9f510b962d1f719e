/*
 * Builds numbered pictures under one canvas and moves each on its own circle in every frame.
 * BareLoop takes Side, Radius and Reach from here for its own version of the scene, so a change to
 * them alters both sides of the comparison.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>A made-up scene: pictures with texts on circles, all of them moving in every frame.</summary>
internal sealed class MovingPictures : Component
{
    public const float Side = 48;
    public const float Radius = 60;

    private Vector2 _middle;
    private float _phase;

    /// <summary>How far from the window's middle the circles lie.</summary>
    public static Vector2 Reach => new(800, 400);

    public static void Create(int count)
    {
        var world = World.Current;
        var root = new SceneObject("Moving", rect: true);
        root.AddComponent<Canvas>();
        var picture = world.Sprites.Get("icons/gold");
        for (var i = 0; i < count; i++)
        {
            var item = new SceneObject("Picture", root, rect: true);
            item.Rect.Size = new Vector2(Side);
            item.AddComponent<Image>(image => image.Sprite = picture);
            var text = new SceneObject("Text", item, rect: true);
            text.Rect.Stretch();
            text.AddComponent<Text>(shown => shown.Value = $"{i % 100}");
            var place = Reach * new Vector2(world.Random.Range(-1f, 1f), world.Random.Range(-1f, 1f));
            // The index serves as phase in radians, so that neighbours are not in step; BareLoop
            // does the same.
            item.AddComponent<MovingPictures>(moving => (moving._middle, moving._phase) = (place, i));
        }
    }

    protected override void OnFrame()
    {
        // The place follows from the time alone and nothing is added up, so no error grows. One
        // round takes 2π, about 6.28, of the world's time.
        var (sin, cos) = MathF.SinCos((float)World.Time.Now + _phase);
        Rect.AnchoredPosition = _middle + (new Vector2(cos, sin) * Radius);
    }
}
