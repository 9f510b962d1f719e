using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.Yorrin;

/// <summary>Hangs before a team's camp until the match begins. It drops a little before that, and is up again for the next one.</summary>
public class Curtain : VelmoreBase, ISubscriber
{
    private const string State = "State";

    /// <summary>Raises and drops it by its number "State"; without one the object itself moves.</summary>
    public Animator? animator;

    /// <summary>Seconds before the match.</summary>
    public float preDelay = 3;

    public float speed = 5;
    public float distance = 10;

    private readonly List<Routine> _falls = [];
    private Vector3 _startPosition;

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.GamePhase when parameters.Int() == (int)GamePhase.WaitingForStart:
                Restore();
                break;
            case Message.GamePhase when parameters.Int() == (int)GamePhase.Game:
            case Message.Timer when parameters.Get<float>() < preDelay && parameters.Int() == (int)GamePhase.WaitingForStart:
                Play();
                break;
        }
    }

    public void Play()
    {
        if (animator != null) animator.SetInteger(State, 1);
        else _falls.Add(StartRoutine(Fall()));
    }

    public void Restore()
    {
        foreach (var fall in _falls) StopRoutine(fall);
        _falls.Clear();
        if (animator != null) animator.SetInteger(State, 0);
        else Transform.Position = _startPosition;
    }

    protected override void OnStart()
    {
        _startPosition = Transform.Position;
        Listen(StaticType.Master);
    }

    private IEnumerator Fall()
    {
        yield return new WaitSeconds(1);
        var from = Transform.Position;
        while (Vector3.Distance(from, Transform.Position) < distance)
        {
            Transform.Position -= Vector3.Transform(Vector3.UnitY, Transform.Rotation) * speed * World.Time.Delta;
            yield return null;
        }
    }
}
