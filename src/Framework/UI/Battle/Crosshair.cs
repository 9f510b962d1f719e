using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A sight that widens with every shot, and hides while the player looks through the scope.</summary>
public class Crosshair : UIBase, ISubscriber
{
    public Image? image;

    /// <summary>How much wider it gets at most.</summary>
    public float dumpForce = 1;

    /// <summary>Shots until then.</summary>
    public float dumpDelta = 5;

    /// <summary>How much narrower it gets in a second.</summary>
    public float dumpTime = 0.5f;

    private float _currentValue;

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Zoom) image?.Object.SetActive(!parameters.Get<bool>());
        else if (message == Message.Shot) _currentValue = MathF.Min(dumpForce, _currentValue + (dumpForce / dumpDelta));
    }

    protected override void OnStart() => Listen(StaticType.UI);

    protected override void OnFrame()
    {
        _currentValue = MathF.Max(0, _currentValue - (dumpTime * World.Time.Delta));
        Transform.LocalScale = new Vector3(1 + _currentValue);
    }
}
