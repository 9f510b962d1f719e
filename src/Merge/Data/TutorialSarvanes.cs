namespace Varnok;

/// <summary>A flag for games that keep the state of their tutorial apart from the profile. No game uses it.</summary>
public class TutorialSarvanes : StaticBehaviour, ITutorial
{
    public override StaticType StaticType => StaticType.Tutorial;

    public bool IsComplete { get; set; }
}
