namespace Varnok;

/// <summary>A flag for games that keep the state of their tutorial apart from the profile.</summary>
public class TutorialSarvanes : StaticBehaviour, ITutorial
{
    public override StaticType StaticType => StaticType.Tutorial;

    public bool IsComplete { get; set; }
}
