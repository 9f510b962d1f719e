using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Says what the player has just done and what it brings, and fades away.</summary>
public class WindowBattleAchievements : Window
{
    private const float FadeIn = 1;
    private const float Stay = 3;
    private const float FadeOut = 3;

    public Text? action;
    public Text? points;
    public CanvasGroup? group;

    private Routine? _showing;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.BattleAchieveRequest) return;
        action?.Value = (parameters.Str() ?? "").Translate();
        points?.Value = $"+{DeviceText.Whole(parameters.Get<int>(MarketOnly.HasMarket ? 0 : 1))}";
        StopRoutine(_showing);
        _showing = StartRoutine(Appear());
    }

    protected override void OnStart()
    {
        base.OnStart();
        group?.Alpha = 0;
    }

    private IEnumerator Appear()
    {
        for (var age = 0f; age < FadeIn + Stay + FadeOut; age += World.Time.Delta)
        {
            group?.Alpha = Math.Clamp(MathF.Min(age / FadeIn, (FadeIn + Stay + FadeOut - age) / FadeOut), 0, 1);
            yield return null;
        }

        group?.Alpha = 0;
    }
}
