namespace Varnok;

/// <summary>One step of a tutorial: what to point at, what to say, and the message that counts as having done it.</summary>
public class ReferenceTutorialStep : ReferenceBase
{
    /// <summary>Path of the interface object to point at.</summary>
    public string item = "";

    public Message message = (Message)(-1);

    /// <summary>How many messages complete the step.</summary>
    public long count = 1;

    /// <summary>Size of the highlight; 0 hides the hand.</summary>
    public float scale = 1;

    /// <summary>A box falls when the step starts.</summary>
    public bool getCase;

    /// <summary>Points at a unit at sea.</summary>
    public bool findUnit;

    /// <summary>Points at a closed box.</summary>
    public bool findBox;

    /// <summary>Where a restart goes on once this step is done; -1 for the next step.</summary>
    public long stepToSave = -1;

    /// <summary>Shows how two units are merged.</summary>
    public bool merge;

    /// <summary>Shows how a unit puts to sea.</summary>
    public bool putIntoWay;

    /// <summary>Shows how a box is opened.</summary>
    public bool openBox;

    public bool showHand = true;
    public bool quickTransition;

    /// <summary>Localization key of what the captain says.</summary>
    public string text = "";

    public long Level => order;
}
