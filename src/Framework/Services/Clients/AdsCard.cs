using Varnok.Engine;

namespace Varnok;

/// <summary>A card over the whole window that stands for an advertisement and runs for some seconds.</summary>
public sealed class AdsCard : Component
{
    public float length = 3;
    public Image? fill;
    public Text? caption;

    /// <summary>Warns that closing early costs the reward.</summary>
    public Text? early;

    /// <summary>What the player waits for, with {0} for the seconds.</summary>
    [ContentKey("text")]
    public string rewardKey = "ads_reward_in";

    [ContentKey("text")]
    public string goOnKey = "ads_go_on_in";

    private Action<bool>? _ended;
    private bool _hasReward;
    private float _passed;
    private float _closeAt;
    private int _shown = -1;

    /// <summary>Starts the time. At the end the listener hears whether it ran out, or the card was closed before.</summary>
    public void Begin(AdType format, float closeAt, Action<bool> ended)
    {
        _hasReward = format == AdType.Rewarded;
        _closeAt = closeAt;
        _ended = ended;
        early?.Object.SetActive(_hasReward);
        // The keyboard must not press the button that led here again.
        World.UI.Focus.Set(null);
        Show();
    }

    public void Close() => End(watched: false);

    protected override void OnCreate() => Object.SurviveScenes();

    protected override void OnFrame()
    {
        _passed += World.Time.UnscaledDelta;
        Show();
        if (_passed >= length) End(watched: true);
        else if (_passed >= _closeAt) Close();
    }

    private void Show()
    {
        fill?.FillAmount = _passed / length;
        var left = (int)MathF.Ceiling(MathF.Max(length - _passed, 0));
        if (left == _shown || caption == null) return;
        _shown = left;
        caption.Value = (_hasReward ? rewardKey : goOnKey).Translate().Format(left);
    }

    private void End(bool watched)
    {
        if (_ended is not { } ended) return;
        _ended = null;
        Object.Destroy();
        ended(watched);
    }
}
