using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Tells what helps somebody who is badly hurt or has no shots left, and when somebody who is out comes back.</summary>
public class BattleAdvice : Panel
{
    private const float BadlyHurt = 0.35f;

    /// <summary>Seconds for which it tells so: the player sees how hurt he is.</summary>
    private const float SecondsHurt = 6;

    private const float SecondsTaken = 4;

    private bool _isOut;
    private bool _isHurt;
    private bool _isEmpty;
    private Routine? _telling;

    private static bool HasSpare => GameManager?.CurrentTransform?.Object.GetComponent<WEAPONS.WeaponSwitcher>()?.Spare != null;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.PickedUp && parameters.Get<IWeaponBehaviour>()?.WeaponData is { } taken)
        {
            StopRoutine(_telling);
            _telling = StartRoutine(TellFor($"{"advice_taken".Translate().Format(taken.Name.Translate())}  ·  {"weapon_wheel".Translate()}", SecondsTaken));
        }

        if (message != Message.ParameterChanged) return;
        var (current, other) = (parameters.Get<float>(), parameters.Get<float>(1));
        var before = (_isOut, _isHurt, _isEmpty);
        if (parameters.Get<SettingName?>() == SettingName.HP) (_isOut, _isHurt) = (current <= 0, current > 0 && current < other * BadlyHurt);
        else if (parameters.Get<SettingName?>() == SettingName.Cage) _isEmpty = current < 1 && other < 1;
        if (before == (_isOut, _isHurt, _isEmpty)) return;
        StopRoutine(_telling);
        if (_isOut) _telling = StartRoutine(CountDown());
        else if (_isHurt && !_isEmpty) _telling = StartRoutine(TellFor("advice_hurt".Translate(), SecondsHurt));
        else Tell(_isEmpty ? (HasSpare ? "weapon_wheel" : "advice_empty").Translate() : null);
    }

    private static void Tell(string? text) => ExtensionsBase.Reaction(StaticType.UI, Message.BattleInformation, [text]);

    private static IEnumerator CountDown()
    {
        for (var left = (int)HitPointsSystem.RespawnSeconds; left > 0; left--)
        {
            Tell(string.Format(DeviceText.Culture, "advice_out".Translate(), left));
            yield return new WaitSeconds(1);
        }

        Tell(null);
    }

    private static IEnumerator TellFor(string text, float seconds)
    {
        Tell(text);
        yield return new WaitSeconds(seconds);
        Tell(null);
    }
}
