using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Shows a new player where the hop will lead.</summary>
public class HopArc : VelmoreBase
{
    private const int Dots = 12;
    private const float Interval = 0.07f;

    private readonly List<PictureRenderer> _dots = [];

    /// <summary>Nothing hides it.</summary>
    public void Show(Hero? hero)
    {
        for (var i = 0; i < _dots.Count; i++)
        {
            _dots[i].Object.SetActive(hero != null);
            if (hero == null) continue;
            var place = hero.After(hero.Charge, (i + 1) * Interval);
            _dots[i].Transform.Position = new Vector3(place.X, place.Y + 0.4f, -4);
            _dots[i].Color = Color.White.WithAlpha(1 - (i / (float)Dots));
        }
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < Dots; i++)
        {
            _dots.Add(new SceneObject("dot", Object).AddComponent<PictureRenderer>(picture =>
            {
                picture.Sprite = World.Sprites.Get("scene/dot");
                picture.Size = 0.17f;
            }));
        }

        Show(null);
    }
}
