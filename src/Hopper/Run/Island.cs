using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A row of bricks that crumbles from the left once the hero stands on it.</summary>
public class Island : VelmoreBase
{
    public const float BrickWidth = 0.5f;
    private const float RiseTime = 0.5f;
    private const float RiseFrom = 6;

    private static readonly string[] Sides = ["mid", "left", "right", "both"];

    private readonly List<Brick> _bricks = [];
    private int _look;
    private float _untilNext;
    private float _risen;

    /// <summary>How many islands lie before it in this run.</summary>
    public int Number { get; private set; }

    public float Top { get; private set; }

    /// <summary>The upper left corner of the whole row.</summary>
    public float Start { get; private set; }

    public float Right => Start + (_bricks.Count * BrickWidth);

    /// <summary>Where it begins now.</summary>
    public float Left => _bricks.FindIndex(static brick => !brick.IsFalling) is var first and >= 0 ? Start + (first * BrickWidth) : Right;

    public float Middle => (Start + Right) / 2;

    /// <summary>It stays whatever happens: the first island, and those of bosses.</summary>
    public bool IsSolid { get; set; }

    public bool IsCrumbling { get; private set; }

    public Enemy? Enemy { get; set; }

    public Chest? Chest { get; set; }

    public BossIsland? Boss { get; set; }

    /// <summary>The hero has been here.</summary>
    public bool IsVisited { get; set; }

    public void Build(int number, float start, float top, int bricks, int look, bool rises)
    {
        (Number, Start, Top, _look) = (number, start, top, look);
        for (var i = 0; i < bricks; i++)
        {
            var paper = new SceneObject("brick", Object);
            paper.AddComponent<PictureRenderer>(picture =>
            {
                picture.Facing = Facing.Object;
                picture.Size = 5;
            });
            paper.Transform.LocalPosition = Brick.Middle(i);
            // They overlap a little, or the sea shines through between them.
            paper.Transform.LocalScale = new Vector3(1.1f, 1, 1);
            _bricks.Add(new Brick(paper, i));
        }

        ShowSides();
        _risen = rises ? 0 : RiseTime;
        Place();
    }

    /// <summary>The hero has landed: the first brick trembles as a warning, and falls after some seconds.</summary>
    public void Crumble(float firstDelay)
    {
        if (IsSolid || IsCrumbling) return;
        IsCrumbling = true;
        _untilNext = firstDelay;
        _bricks[0].Loosen(firstDelay);
    }

    /// <summary>All at once.</summary>
    public void Collapse()
    {
        IsCrumbling = true;
        _untilNext = float.MaxValue;
        foreach (var brick in _bricks) brick.LoosenAtOnce();
    }

    /// <summary>Whole again, for a hero who comes back.</summary>
    public void Rebuild()
    {
        var bricks = _bricks.Count;
        foreach (var brick in _bricks) brick.Paper.Destroy();
        _bricks.Clear();
        IsCrumbling = false;
        Build(Number, Start, Top, bricks, _look, rises: false);
    }

    /// <summary>Whether somebody can stand there; the tolerance reaches beyond both ends.</summary>
    public bool Carries(float x, float tolerance) => x > Left - tolerance && x < Right + tolerance && Left < Right;

    /// <summary>What stands on it comes up with it.</summary>
    public void Carry(Component? item) => item?.Transform.Position += new Vector3(0, Transform.Position.Y - Top, 0);

    /// <summary>Returns whether a brick fell.</summary>
    public bool Step(float time, float nextDelay, float gravityScale)
    {
        if (_risen < RiseTime)
        {
            _risen += time;
            Place();
        }

        if (!IsCrumbling) return false;
        _untilNext -= time;
        if (_untilNext <= 0)
        {
            _bricks.Find(static brick => !brick.IsFalling)?.Loosen();
            if (_untilNext <= -nextDelay) _untilNext += nextDelay;
        }

        var fell = false;
        foreach (var brick in _bricks) fell |= brick.Step(time, gravityScale);
        if (fell) ShowSides();
        return fell;
    }

    /// <summary>It comes up out of the sea and swings a little beyond its height.</summary>
    private void Place()
    {
        var share = Math.Min(1, _risen / RiseTime);
        var back = share - 1;
        var eased = 1 + (2.2f * back * back * back) + (1.2f * back * back);
        Transform.Position = new Vector3(Start, Top - ((1 - eased) * RiseFrom), 0);
    }

    /// <summary>The outer bricks have round edges.</summary>
    private void ShowSides()
    {
        var first = _bricks.FindIndex(static brick => !brick.IsFalling);
        for (var i = 0; i < _bricks.Count; i++)
        {
            if (_bricks[i].IsFalling) continue;
            var side = (i == first ? 1 : 0) + (i == _bricks.Count - 1 ? 2 : 0);
            _bricks[i].Paper.GetComponent<PictureRenderer>()!.Sprite = World.Sprites.Get($"islands/{_look}_{Sides[side]}");
        }
    }
}
