using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Tells what helps somebody who is badly hurt or has no shots left.</summary>
public class BattleAdvice : Panel
{
    private const float BadlyHurt = 0.35f;

    /// <summary>Seconds for which it tells so: the player sees how hurt he is.</summary>
    private const float SecondsHurt = 6;

    private bool isHurt;
    private bool isEmpty;
    private Routine? silence;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.ParameterChanged) return;
        var (current, other) = (parameters.Get<float>(), parameters.Get<float>(1));
        var before = (isHurt, isEmpty);
        if (parameters.Get<SettingName?>() == SettingName.HP) isHurt = current > 0 && current < other * BadlyHurt;
        else if (parameters.Get<SettingName?>() == SettingName.Cage) isEmpty = current < 1 && other < 1;
        if (before == (isHurt, isEmpty)) return;
        var advice = isEmpty ? "advice_empty" : isHurt ? "advice_hurt" : null;
        Tell(advice?.Translate());
        StopRoutine(silence);
        if (isHurt && !isEmpty) silence = StartRoutine(FallSilent());
    }

    private static void Tell(string? text) => ExtensionsBase.Reaction(StaticType.UI, Message.BattleInformation, [text]);

    private static IEnumerator FallSilent()
    {
        yield return new WaitSeconds(SecondsHurt);
        Tell(null);
    }
}
