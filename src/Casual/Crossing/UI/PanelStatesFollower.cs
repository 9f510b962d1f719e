/*
 * Shows the player's saved numbers in a window and keeps them current. Each record is looked up by
 * its id on first use, then followed in OnStart, so that a change calls the matching Update
 * method, and nearly all of these end in Write. The progress slider is fed in two ways: from the
 * saved record, and directly from GameProgress messages.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>Points, best points, the level, and during a run how far the chain has come.</summary>
public class PanelStatesFollower : Window
{
    public RectTransform? enclosureNamePlace;
    public RectTransform? progressPlace;
    public Text? curPoints;
    public Text? bestPoints;
    public Text? levelCaption;
    public Text? starsCaption;
    public Slider? progressSlider;
    public Button? settingsButton;
    public string pintsResourceId = "resources.points";
    public string bestPpintsId = "resources.points.best";
    public string progressLongsId = "longs.progress";
    public string starsResourceId = "resources.stars";
    public string levelLongsDataId = "longs.level";

    private DataResource? _points;
    private DataResource? _best;
    private DataLong? _progress;
    private DataResource? _stars;
    private DataLong? _level;

    /// <summary>
    /// Only a record that was found is kept; after a null the next read asks again, so a lookup
    /// that came too early does no lasting harm.
    /// </summary>
    private DataResource? PointsData => _points ??= GetData<DataResource>(ReferenceType.Resources, pintsResourceId);

    private DataResource? BestPointsData => _best ??= GetData<DataResource>(ReferenceType.Resources, bestPpintsId);

    private DataLong? ProgressData => _progress ??= GetData<DataLong>(ReferenceType.Longs, progressLongsId);

    /// <summary>
    /// Without a caption the stars are not even looked up, and UpdateStars then has nothing to
    /// write.
    /// </summary>
    private DataResource? StarsData => _stars ??= starsCaption == null ? null : GetData<DataResource>(ReferenceType.Resources, starsResourceId);

    private DataLong? LevelData => _level ??= GetData<DataLong>(ReferenceType.Longs, levelLongsDataId);

    public override void Init()
    {
        base.Init();
        settingsButton.OnPress(OnSettingsClick);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.SetPage) UpdateProgress();
        // This value goes to the slider as it comes, while the saved progress is divided by 100
        // first.
        if (message == Message.GameProgress) progressSlider?.Value = parameters.Get<float>();
    }

    public void UpdateData()
    {
        UpdateBest();
        UpdateCurrent();
        UpdateStars();
        UpdateLevel();
        UpdateProgress();
    }

    /// <summary>
    /// The points change without a pulse, unlike the other numbers.
    /// </summary>
    public void UpdateCurrent() => Write(curPoints, PointsData?.Value.ToString(CultureInfo.InvariantCulture), pulses: false);

    public void UpdateBest() => Write(bestPoints, BestPointsData?.Value.ToString(CultureInfo.InvariantCulture));

    public void UpdateStars() => Write(starsCaption, StarsData?.Value.ToFormatNumber(3, 0, false));

    public void UpdateLevel() => Write(levelCaption, LevelData?.Value.ToString(CultureInfo.InvariantCulture));

    public void UpdateProgress()
    {
        var plays = VelmoreBase.UI?.CurrentPage == Page.GameMode;
        progressPlace?.Object.SetActive(plays);
        // The record counts in hundredths: 45 puts the slider at 0.45. On other pages the slider
        // keeps its last value, since its place is hidden.
        if (plays && ProgressData is { } progress) progressSlider?.Value = progress.Value / 100f;
    }

    public void SetPause(bool pause) => ExtensionsBase.Reaction(StaticType.UI, Message.PauseGame, pause);

    /// <summary>The back key opens the settings as well: leaving would end the run.</summary>
    public override void Close(float timeout = -1, params object?[] parameters) => OnSettingsClick();

    public void OnSettingsClick() => Pages.Open(Page.Settings, VelmoreBase.UI?.CurrentPage);

    protected override void OnStart()
    {
        base.OnStart();
        enclosureNamePlace?.Object.SetActive(false);
        Follow(PointsData, UpdateCurrent);
        Follow(BestPointsData, UpdateBest);
        Follow(ProgressData, UpdateProgress);
        Follow(StarsData, UpdateStars);
        Follow(LevelData, UpdateLevel);
        // Fills in the values that are there already, without waiting for a first change.
        UpdateData();
    }

    private static void Write(Text? text, string? value, bool pulses = true)
    {
        // A missing record arrives here as null and leaves the old text standing, rather than
        // blanking it.
        if (text == null || value == null) return;
        text.Value = value;
        if (pulses) text.Pulse();
    }
}
