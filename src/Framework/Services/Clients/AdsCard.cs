using Varnok.Engine;

namespace Varnok;

/// <summary>A card over the whole window that stands for an advertisement and runs for some seconds.</summary>
public sealed class AdsCard : Component
{
    public float length = 3;
    public Image? fill;
    public Text? seconds;
    public Text? caption;

    /// <summary>What the player waits for.</summary>
    [ContentKey("text")]
    public string rewardKey = "ads_reward_in";

    [ContentKey("text")]
    public string goOnKey = "ads_go_on_in";

    private Action<bool>? _ended;
    private float _passed;
    private float _closeAt;
    private int _shown = -1;

    /// <summary>Starts the time. At the end the listener hears whether it ran out, or the card was closed before.</summary>
    public void Begin(AdType format, float closeAt, Action<bool> ended)
    {
        _closeAt = closeAt;
        _ended = ended;
        if (caption != null) caption.Value = (format == AdType.Rewarded ? rewardKey : goOnKey).Translate();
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
        if (fill != null) fill.FillAmount = 1 - (_passed / length);
        var left = (int)MathF.Ceiling(MathF.Max(length - _passed, 0));
        if (left == _shown || seconds == null) return;
        _shown = left;
        seconds.Value = left.ToString(DeviceText.Culture);
    }

    private void End(bool watched)
    {
        if (_ended is not { } ended) return;
        _ended = null;
        Object.Destroy();
        ended(watched);
    }
}
