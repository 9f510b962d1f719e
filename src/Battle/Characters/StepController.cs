using System.Numerics;

namespace Varnok;

/// <summary>Makes somebody's steps heard: when his clip says so, or after each piece of way.</summary>
public class StepController : SenderComponent
{
    /// <summary>By the way that he goes instead of by his clips.</summary>
    public bool byMovement;

    public Clamper stepDistance = new(0, 0.75f, 0.75f);

    private Vector3 lastPosition;
    private ISoundSettings? soundSettings;

    public override string Description
    {
        get => $"[StepController] {Object.Name}";
        set => Object.Name = value;
    }

    /// <summary>Clips call it with each step.</summary>
    public void PlayFootStepAudio()
    {
        if (!byMovement) soundSettings?.Play(EffectTarget.Step, Transform.Position);
    }

    protected override void OnStart()
    {
        soundSettings = GetComponent<ISoundSettings>();
        lastPosition = Transform.Position;
    }

    protected override void OnFrame()
    {
        if (!byMovement) return;
        var currentPosition = Transform.Position;
        stepDistance.current -= Vector3.Distance(currentPosition, lastPosition);
        lastPosition = currentPosition;
        if (stepDistance.current >= 0) return;
        soundSettings?.Play(EffectTarget.Step, currentPosition);
        stepDistance.Refresh();
    }
}
