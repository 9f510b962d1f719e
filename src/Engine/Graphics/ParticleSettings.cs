using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// How an effect's particles start, move and fade. Lengths are reference pixels, or units in the world; times seconds, angles
/// degrees (0 is right, in the world ahead of the object, and 90 is up). Where there are two numbers, each particle gets one between them.
/// </summary>
public sealed record ParticleSettings
{
    /// <summary>The pictures; each particle takes one of them. Without any it is a plain square.</summary>
    public Sprite[] Sprites { get; set; } = [];

    /// <summary>Particles that start together when the effect plays.</summary>
    public int Burst { get; set; }

    /// <summary>Particles a second after that.</summary>
    public float Rate { get; set; }

    /// <summary>How long the stream lasts; 0 is until it is stopped.</summary>
    public float Duration { get; set; }

    /// <summary>The most that live at once.</summary>
    public int Limit { get; set; } = 200;

    /// <summary>Size of the rectangle around the object's centre in which particles start; in the world it lies flat.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Shifts that rectangle away from the centre.</summary>
    public Vector2 Offset { get; set; }

    public Vector2 Life { get; set; } = new(0.6f, 1);
    public Vector2 Speed { get; set; } = new(100, 200);

    /// <summary>Where particles fly, and how far to both sides of it they may stray.</summary>
    public float Direction { get; set; } = 90;
    public float Spread { get; set; } = 180;

    /// <summary>Added to the speed each second.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>Share of the speed that is lost in a second, 0 for none.</summary>
    public float Drag { get; set; }

    /// <summary>Length of the picture's longer side.</summary>
    public Vector2 Size { get; set; } = new(20, 30);

    /// <summary>Factor on the size from birth (0) to death (1).</summary>
    public AnimationCurve? SizeOverLife { get; set; }

    /// <summary>Colours from birth to death, evenly spread.</summary>
    public Color[] Colors { get; set; } = [Color.White, Color.White, Color.White.WithAlpha(0)];

    /// <summary>Each particle is tinted with one of these.</summary>
    public Color[] Tints { get; set; } = [];

    /// <summary>The turn at birth, and degrees a second.</summary>
    public Vector2 Turn { get; set; }
    public Vector2 Spin { get; set; }

    /// <summary>Turns the picture's right side to where the particle flies.</summary>
    public bool Aligned { get; set; }

    /// <summary>Leaves the particles where they are when the object moves on: a trail.</summary>
    public bool StaysBehind { get; set; }

    /// <summary>Adds light instead of covering.</summary>
    public bool Additive { get; set; }
}
