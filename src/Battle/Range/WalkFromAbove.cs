using System.Numerics;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>While the walker is seen from above, the keys say where he goes on the screen, and he turns there.</summary>
public class WalkFromAbove : VelmoreBase, ISubscriber
{
    private const float TurnSpeed = 18;

    private readonly Dictionary<int, float> _ahead = [];
    private ISender? _input;
    private Vector3 _way;

    public void Reaction(Message message, object?[] parameters)
    {
        // While the scene ends the keys are let go, and the walker may have gone before.
        if (GetComponent<SimpleController>() is not { } walker) return;
        if (message != Message.Axis || parameters.Get<Dictionary<int, float>>() is not { } axes || ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is not { } view)
        {
            walker.Reaction(message, parameters);
            return;
        }

        var wanted = new Vector3(axes.GetValueOrDefault((int)Axis.Horizontal), 0, axes.GetValueOrDefault((int)Axis.Vertical));
        _ahead[(int)Axis.Vertical] = MathF.Min(wanted.Length(), 1);
        if (wanted != Vector3.Zero)
        {
            _way = Vector3.Lerp(_way, Vector3.Normalize(Turning.Yawed(wanted, view.Transform)), Math.Clamp(World.Time.Delta * TurnSpeed, 0, 1));
            walker.Reaction(Message.Aiming, [new Ray(Transform.Position, _way)]);
        }

        walker.Reaction(message, [_ahead]);
    }

    protected override void OnFrame()
    {
        var isAbove = ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is TopDownCamera or FPCamera;
        if (isAbove == (_input != null)) return;
        _way = Transform.Forward;
        Take(isAbove ? ExtensionsBase.Instance<ISender>(StaticType.Input) : null);
    }

    protected override void OnDestroy() => Take(null);

    private void Take(ISender? sender)
    {
        var walker = GetComponent<SimpleController>();
        _input?.RemoveSubscriber(this);
        if (walker != null) _input?.AddSubscriber(walker);
        _input = sender;
        _input?.AddSubscriber(this);
        if (walker != null) _input?.RemoveSubscriber(walker);
    }
}
