using System.Collections;
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Shows a reward that the player has just got, and closes by itself.</summary>
public class WindowsCongratulationReward : Window
{
    public Button? okButton;
    public Text? rewardCaptionText;
    public Image? rewardIcon;

    /// <summary>Seconds on the screen.</summary>
    public int timeCount = 3;

    public override void Init()
    {
        base.Init();
        okButton.OnPress(() => Close());
    }

    /// <summary>The page is shared with windows that show other things.</summary>
    public override void Reaction(Message message, object?[] parameters) =>
        base.Reaction(message, message == Message.SetPage && parameters.Get<IPrice>() == null ? [Page.None] : parameters);

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        var reward = parameters.Get<IPrice>()!;
        rewardIcon.Show(reward.Icon);
        if (reward.TextLeft.Length == 0) rewardCaptionText?.Value = $"{"caption_you_got".Translate()} {reward.TextRight.Translate()}";
        StartRoutine(Countdown());
    }

    private IEnumerator Countdown()
    {
        yield return new WaitSeconds(Math.Max(1, timeCount));
        Close();
    }
}
