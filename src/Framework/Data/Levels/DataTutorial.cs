using Varnok.Engine;

namespace Varnok;

/// <summary>How far the player has come with a tutorial. A restart goes back to the last checkpoint.</summary>
public class DataTutorial : Data<ReferenceTutorial>
{
    /// <summary>The checkpoint, the only step that is saved.</summary>
    [Saved("step")]
    public long StepToSave { get; private set; }

    /// <summary>The step of this run.</summary>
    [NotSaved]
    public long Step { get; private set; }

    /// <summary>How often the current step was done.</summary>
    public long Amount { get; private set; }

    public ReferenceTutorialStep? CurrentStep => GetStep(Step);

    public ReferenceTutorialStep? NextStep => GetStep(Step + 1);

    public ReferenceTutorialStep? PreviousStep => GetStep(Step - 1);

    /// <summary>Only true can be set. The checkpoint stays: whoever skips a tutorial does so at every start.</summary>
    public bool IsCompleted
    {
        get => Step >= StepsCount;
        set
        {
            if (!value || IsCompleted) return;
            Step = StepsCount;
            Send();
        }
    }

    private long StepsCount => Reference?.steps.items.Count ?? 0;

    /// <summary>Ends the tutorial without a word to anybody but those who show it.</summary>
    public void Complete()
    {
        Step = StepsCount + 1;
        Send();
    }

    /// <summary>The current step was done once; after the last time the next one begins.</summary>
    public void IncrementAmount()
    {
        Amount++;
        if (Amount < (CurrentStep?.count ?? 0)) Send();
        else IncrementStep();
    }

    public void IncrementStep()
    {
        Go(CurrentStep, Step + 1);
        Log.Info($"INCREMENTED {Step}");
        Send();
        if (IsCompleted) ExtensionsBase.Reaction(StaticType.UI, Message.TutorialCompleted);
    }

    public void DecrementStep()
    {
        if (PreviousStep is not { } previous) return;
        Go(previous, Step - 1);
        Send();
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        Step = StepToSave;
    }

    private void Go(ReferenceTutorialStep? checkpoint, long step)
    {
        Step = step;
        StepToSave = checkpoint is { stepToSave: not -1 } ? checkpoint.stepToSave : step;
        Amount = 0;
    }

    private ReferenceTutorialStep? GetStep(long order) => Reference?.steps.ItemsByLevel.GetValueOrDefault(order);
}
