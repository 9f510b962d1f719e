using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A slice of an island: it stands, trembles, and falls.</summary>
internal sealed class Brick(SceneObject paper, float place)
{
    private const float Width = 0.5f;
    private const float Height = 5;
    private const float Gravity = 9.81f;
    private const float TrembleTime = 0.45f;

    private float _fall;
    private float _speed;
    private float _tremble;

    public bool IsFalling { get; private set; }

    public bool IsGone => _fall > Height + 3;

    public SceneObject Paper => paper;

    public static Vector3 Middle(float place) => new((place + 0.5f) * Width, (-Height / 2) + 0.08f, 0);

    /// <summary>It falls when it has trembled for a moment, or for so much longer.</summary>
    public void Loosen(float longer = 0)
    {
        if (_tremble == 0) _tremble = TrembleTime + longer;
    }

    public void LoosenAtOnce()
    {
        if (!IsFalling) _tremble = 0.01f;
    }

    /// <summary>Returns whether it began to fall now.</summary>
    public bool Step(float time, float gravityScale)
    {
        var shift = 0f;
        var fell = false;
        if (IsFalling)
        {
            _speed += Gravity * gravityScale * time;
            _fall += _speed * time;
        }
        else if (_tremble > 0)
        {
            _tremble -= time;
            shift = MathF.Sin(_tremble * 80) * 0.035f;
            fell = IsFalling = _tremble <= 0;
        }
        else
        {
            return false;
        }

        paper.Transform.LocalPosition = Middle(place) + new Vector3(shift, -_fall, IsFalling ? 0.5f : 0);
        paper.Transform.LocalEuler = new Vector3(0, 0, _fall * 4);
        return fell;
    }
}
