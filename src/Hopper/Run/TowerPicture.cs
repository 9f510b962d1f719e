using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>The player's tower on the start island. It grows before his eyes, then the window comes back.</summary>
public class TowerPicture : VelmoreBase
{
    private const float GrowTime = 1.2f;
    private const int Highest = 10;
    private const float PixelsPerUnit = 108;

    private DataTowerVennic? _tower;
    private long _shown;

    private Figure Figure => GetComponent<Figure>()!;

    public void Show(DataTowerVennic? tower)
    {
        _tower = tower;
        _shown = tower?.Level ?? 0;
        if (World.Sprites.Get($"tower/{Math.Min(_shown, Highest)}") is not { } picture) return;
        Figure.height = picture.Size.Y / PixelsPerUnit;
        Figure.Show(picture);
    }

    /// <summary>Somebody is building: one frame later it is known whether he could pay.</summary>
    public void Grow() => StartRoutine(Growing());

    private IEnumerator Growing()
    {
        yield return null;
        if (_tower?.Level > _shown)
        {
            Show(_tower);
            Figure.Squash(-10);
            Effects?.Play(3, Transform.Position with { Y = Transform.Position.Y + 1.5f, Z = -4 }, System.Numerics.Quaternion.Identity);
            Sounds?.Play(9);
            yield return new WaitSeconds(GrowTime);
        }

        ExtensionsBase.Reaction(StaticType.UI, Message.Annoncement, false);
    }
}
