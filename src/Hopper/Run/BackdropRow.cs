using System.Numerics;
using Varnok.Engine;

namespace Varnok;

public enum HourColor
{
    Horizon,
    Light,
    Hills,
    Clouds,
    Sea,
}

/// <summary>Pieces of paper in a row without end, which moves by less or more than the islands.</summary>
public class BackdropRow : VelmoreBase
{
    public List<Sprite> sprites = [];
    public HourColor color;

    /// <summary>How much darker than the hour's colour.</summary>
    public float shade = 1;

    /// <summary>Size of a piece, and the way from one to the next.</summary>
    public float size = 4;
    public float step = 4;

    /// <summary>Height of the middle, and how far pieces stray from it.</summary>
    public float height;
    public float stray;

    /// <summary>0 stands still like the islands, 1 goes with the camera like the moon; below 0 it lies before them.</summary>
    public float follows;

    /// <summary>Its own way in a second, and how it rises and falls.</summary>
    public float speed;
    public float swing;

    /// <summary>One piece only, so far to the right of the middle.</summary>
    public bool isSingle;

    /// <summary>Stretches the pieces.</summary>
    public Vector2 stretch = Vector2.One;

    /// <summary>Hangs from a thread.</summary>
    public bool hasThread;

    private readonly List<PictureRenderer> _pieces = [];

    /// <summary>Pieces that overlap make one picture, and rise and fall together.</summary>
    private bool IsJoined => size > step;

    public Color ColorOf(Hour hour) => color switch
    {
        HourColor.Horizon => hour.horizon,
        HourColor.Light => hour.light,
        HourColor.Hills => hour.hills,
        HourColor.Clouds => hour.clouds,
        _ => hour.sea,
    } * new Color(shade, shade, shade);

    public void Paint(Color paint)
    {
        foreach (var piece in _pieces) piece.Color = paint;
    }

    protected override void OnCreate()
    {
        var count = isSingle ? 1 : (int)(46 / step) + 2;
        for (var i = 0; i < count; i++)
        {
            var item = new SceneObject("piece", Object);
            _pieces.Add(item.AddComponent<PictureRenderer>(picture =>
            {
                picture.Facing = Facing.Object;
                picture.Size = size;
                picture.Sprite = sprites[i % sprites.Count];
            }));
            item.Transform.LocalScale = new Vector3(stretch, 1);
            if (hasThread) Hang(item);
        }
    }

    protected override void OnFrame()
    {
        if (MainCamera is not { } camera) return;
        var eye = camera.Transform.Position.X;
        var now = (float)World.Time.Now;
        var shift = (eye * follows) + (speed * now);
        var first = isSingle ? 0 : (int)MathF.Floor((eye - 23 - shift) / step);
        for (var i = 0; i < _pieces.Count; i++)
        {
            // The same piece keeps its place in the row while others leave on the left and come in on the right.
            var number = isSingle ? 1 : first + ((((i - first) % _pieces.Count) + _pieces.Count) % _pieces.Count);
            var own = (uint)(number * 2654435761L);
            var y = height + (stray * (((own >> 8) % 100 / 50f) - 1)) + (swing * MathF.Sin((now * 1.1f) + (IsJoined ? 0 : own % 7)));
            _pieces[i].Transform.LocalPosition = new Vector3((number * step) + shift, y, 0);
        }
    }

    private void Hang(SceneObject item)
    {
        var thread = new SceneObject("thread", item);
        thread.AddComponent<PictureRenderer>(picture =>
        {
            picture.Facing = Facing.Object;
            picture.Size = 1;
            picture.Color = Color.White.WithAlpha(0.5f);
            picture.Sprite = World.Sprites.Get("ui/white");
        });
        thread.Transform.LocalScale = new Vector3(0.03f, 20, 1);
        thread.Transform.LocalPosition = new Vector3(0, 10.2f, 0.02f);
    }
}
