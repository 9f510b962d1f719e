namespace Varnok;

/// <summary>What a new player is shown, step by step.</summary>
public class ReferenceTutorial : ReferenceBase
{
    public ReferenceTutorialSteps steps = new();
}

/// <summary>The tutorials.</summary>
public class ReferenceTutorials() : ReferenceTable<ReferenceTutorial>(ReferenceType.Tutorials);
