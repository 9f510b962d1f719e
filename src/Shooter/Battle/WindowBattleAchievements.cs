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

    /// <summary>Seconds that each stays when the next one waits.</summary>
    private const float Least = 1.3f;

    private readonly Queue<(string Action, string Points)> _waiting = [];
    private Routine? _showing;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        // The large letters stand where it does.
        if (message == Message.Annoncement) Clear();
        if (message != Message.BattleAchieveRequest) return;
        _waiting.Enqueue(((parameters.Str() ?? "").Translate(), "+" + ((double)parameters.Int()).ToFormatNumberSimple()));
        if (_showing is not { IsDone: false }) _showing = StartRoutine(Appear());
    }

    protected override void OnStart()
    {
        base.OnStart();
        group?.Alpha = 0;
    }

    private void Clear()
    {
        StopRoutine(_showing);
        _waiting.Clear();
        group?.Alpha = 0;
    }

    private IEnumerator Appear()
    {
        while (_waiting.TryDequeue(out var deed))
        {
            action?.Value = deed.Action;
            points?.Value = deed.Points;
            for (var age = 0f; age < FadeIn + Stay + FadeOut && (age < Least || _waiting.Count == 0); age += World.Time.Delta)
            {
                group?.Alpha = Math.Clamp(MathF.Min(age / FadeIn, (FadeIn + Stay + FadeOut - age) / FadeOut), 0, 1);
                yield return null;
            }
        }

        group?.Alpha = 0;
    }
}
