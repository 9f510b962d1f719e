using System.Numerics;
using Varnok.Engine;

namespace Varnok.EFFECTS;

/// <summary>A splash on whatever is below it. Here everybody is full of paint.</summary>
public class Blood : Component
{
    public PictureRenderer? renderer;
    public Sprite[] variants = [];
    public Color[] colors = [Color.White];

    /// <summary>How far it drops at most.</summary>
    public float distance = 1;

    /// <summary>How far it lies above the surface.</summary>
    public float height = 0.03f;

    /// <summary>On what it can lie.</summary>
    public LayerMask mask;

    private bool _isFresh;
    private Collider? _ground;

    /// <summary>Another picture and colour each time.</summary>
    public void RandomTexture()
    {
        if (renderer == null) return;
        renderer.Sprite = variants.RandomElement() ?? renderer.Sprite;
        renderer.Color = colors.RandomElement();
    }

    /// <summary>Drops its four corners and lies down on what they meet. Where one of them meets nothing there is no splash.</summary>
    public void Place()
    {
        if (renderer == null) return;
        var (turn, place) = (Transform.Rotation, renderer.Transform.Position);
        var half = renderer.Size * Transform.WorldScale.X / 2 * 0.7f;
        var down = -Vector3.Transform(Vector3.UnitY, turn);
        var (middle, normal) = (Vector3.Zero, Vector3.Zero);
        for (var corner = 0; corner < 4; corner++)
        {
            var aside = new Vector3(corner < 2 ? half : -half, 0, corner % 2 == 0 ? half : -half);
            if (!World.Physics.Ray(place + Vector3.Transform(aside, turn), down, out var hit, distance, mask, triggers: false))
            {
                Log.Info("Hit is null!", this);
                renderer.Enabled = false;
                return;
            }

            (middle, normal, _ground) = (middle + (hit.Point / 4), normal + hit.Normal, hit.Collider);
        }

        renderer.Enabled = true;
        renderer.Transform.Position = middle - (down * height);
        renderer.Transform.Rotation = Angles.LookAlong(-normal);
    }

    /// <summary>An effect gets its place only after it has been shown.</summary>
    protected override void OnEnable()
    {
        RandomTexture();
        _isFresh = true;
        _ground = null;
        renderer?.Enabled = false;
        renderer?.Transform.LocalPosition = Vector3.Zero;
    }

    protected override void OnFrame()
    {
        if (_isFresh) Place();
        _isFresh = false;

        // What it lies on may break.
        if (_ground is { IsActive: false }) renderer?.Enabled = false;
    }
}
