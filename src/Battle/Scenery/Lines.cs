using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Draws thin lines ahead from things: the way of a shot.</summary>
public class Lines : VelmoreBase, ISubscriber
{
    private const float ShotLength = 100;
    private const float ShotSeconds = 10;

    internal static readonly Color Red = new(1, 0, 0);

    private static readonly PerWorld<Lines> Made = new();

    /// <summary>The picture that all lines are drawn with; without one they are plain.</summary>
    public Sprite? lineMaterial;

    /// <summary>The one that was created last.</summary>
    public static Lines? Instance => Made.Value;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    /// <summary>A line from an object on along its front; without a lifetime it stays as long as the scene.</summary>
    public static LineRenderer Create(Transform parent, float length, Color start, Color end, float lifetime)
    {
        var item = new SceneObject($"Line_{parent.Object.Name}");
        var line = item.AddComponent<LineRenderer>(made =>
        {
            (made.Sprite, made.Width, made.EndWidth) = (Instance?.lineMaterial, 0.03f, 0.01f);
            made.Colors = [start, end];
            made.Points = [parent.Position, parent.Position + (parent.Forward * length)];
        });
        if (lifetime > 0) item.AddComponent<DestroyByTimer>(timer => timer.timer = lifetime);
        return line;
    }

    public static LineRenderer Create(Transform parent, Color color) => Create(parent, ShotLength, color, color, 0);

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.WeaponUsed && parameters.Get<Transform>() is { } muzzle) Create(muzzle, ShotLength, Red, Red, ShotSeconds);
    }

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        Made.Value = this;
    }

    protected override void OnDestroy()
    {
        if (Made.Value == this) Made.Value = null;
    }
}
