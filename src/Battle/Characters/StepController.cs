using System.Numerics;

namespace Varnok;

/// <summary>Makes somebody's steps heard: when his clip says so, or after each piece of way.</summary>
public class StepController : SenderComponent
{
    /// <summary>By the way that he goes instead of by his clips.</summary>
    public bool byMovement;

    public Clamper stepDistance = new(0, 0.75f, 0.75f);

    private Vector3 _lastPosition;
    private bool _isInAir;
    private ISoundSettings? _soundSettings;

    /// <summary>Clips call it with each step.</summary>
    public void PlayFootStepAudio()
    {
        if (!byMovement) _soundSettings?.Play(EffectTarget.Step, Transform.Position);
    }

    /// <summary>Whoever jumps makes no steps until he lands.</summary>
    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.AnimationRequest && parameters.Get<AnimationType>() == AnimationType.Jump) _isInAir = parameters.Int() is 0 or 1;
    }

    protected override void OnStart()
    {
        if (byMovement) GetComponent<IAnimatorHandler>()?.AddSubscriber(this);
        _soundSettings = GetComponent<ISoundSettings>();
        _lastPosition = Transform.Position;
    }

    protected override void OnFrame()
    {
        if (!byMovement) return;
        var currentPosition = Transform.Position;
        if (!_isInAir) stepDistance.current -= Vector3.Distance(currentPosition, _lastPosition);
        _lastPosition = currentPosition;
        if (stepDistance.current >= 0) return;
        _soundSettings?.Play(EffectTarget.Step, currentPosition);
        stepDistance.Refresh();
    }
}
