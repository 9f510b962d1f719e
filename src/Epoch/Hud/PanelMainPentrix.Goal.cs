using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>What the player is on the way to: the next epoch, and in the last one its last creature.</summary>
public partial class PanelMainPentrix
{
    /// <summary>Before this creature there is enough to learn.</summary>
    private const long FirstLevelWithGoal = 3;

    private static readonly Color Unknown = new(0.1f, 0.14f, 0.22f, 0.75f);

    public RectTransform? goalPlace;
    public Image? goalIcon;
    public Text? goalName;

    /// <summary>The best creature's level, and the one that is asked for.</summary>
    public Text? goalDistance;

    public Slider? goalProgress;

    public void UpdateGoal()
    {
        if (Units is not { } units || Epochs is not { } epochs) return;
        var next = epochs.GetEpochByNumber(epochs.Max + 1);
        var first = (epochs.Max * ReferenceEpochPentrix.Levels) + 1;
        var goal = first + (next == null ? ReferenceEpochPentrix.Levels - 1 : ReferenceEpochPentrix.Levels);
        var level = units.MaxLevel;
        var last = next == null ? units.GetUnitByLevel(goal) : null;
        goalPlace?.Object.SetActive(level >= FirstLevelWithGoal && (next != null || last is { OwnNumber: 0 }));
        goalIcon.Show(next?.Reference?.Icon ?? last?.Reference?.Icon);
        goalIcon?.Color = next == null ? Unknown : Color.White;
        goalName?.Value = (next?.Reference?.Name ?? last?.Reference?.Name).Translate();
        goalDistance?.Value = $"{DeviceText.Whole(level)}/{DeviceText.Whole(goal)}";
        goalProgress?.Value = Math.Clamp((level - first + 1f) / (goal - first + 1), 0, 1);
    }
}
