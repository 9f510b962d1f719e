/*
 * Sends short texts about weapons, wounds and coming back to the UI. Reaction turns messages into
 * three flags and starts the routine that fits them; that routine sends its text, waits, and sends
 * null to clear it. The routines that show text share _telling, and Reaction stops the running one
 * before it starts another, so that two don't write over each other.
 */
using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Tells what helps somebody who is badly hurt or has no shots left, and when somebody who is out comes back.</summary>
public class BattleAdvice : Panel
{
    private const float BadlyHurt = 0.35f;

    /// <summary>Seconds for which it tells so: the player sees how hurt he is.</summary>
    private const float SecondsHurt = 6;

    private const float SecondsTaken = 4;

    /// <summary>When a newcomer has looked about, he learns what helps most.</summary>
    private const float FirstTip = 15;

    /// <summary>How often the way to what helps is told anew.</summary>
    private const float Look = 0.5f;

    private bool _isOut;
    private bool _isHurt;
    private bool _isEmpty;
    private Routine? _telling;

    /// <summary>
    /// False also when there is no player or no switcher; an empty weapon then brings the way to
    /// "Paint", not the weapon wheel.
    /// </summary>
    private static bool HasSpare => GameManager?.CurrentTransform?.Object.GetComponent<WEAPONS.WeaponSwitcher>()?.Spare != null;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.PickedUp && parameters.Get<IWeaponBehaviour>()?.WeaponData is { } taken)
        {
            StopRoutine(_telling);
            _telling = StartRoutine(TellFor($"{"advice_taken".Translate().Format(taken.Name.Translate())}  ·  {"weapon_wheel".Translate()}", SecondsTaken));
        }

        if (message == Message.PickedUp && parameters.Get<IWeaponData>() is { } left && !_isOut)
        {
            StopRoutine(_telling);
            _telling = StartRoutine(TellFor((Carries(left) ? "advice_have" : "advice_full").Translate().Format(left.Name.Translate()), SecondsTaken));
        }

        if (message != Message.ParameterChanged) return;
        var (current, other) = (parameters.Get<float>(), parameters.Get<float>(1));
        var before = (_isOut, _isHurt, _isEmpty);
        // Of 100 hit points, 34 left is hurt, 36 is not, and 0 is out but no longer hurt.
        if (parameters.Get<SettingName?>() == SettingName.HP) (_isOut, _isHurt) = (current <= 0, current > 0 && current < other * BadlyHurt);
        else if (parameters.Get<SettingName?>() == SettingName.Cage) _isEmpty = current < 1 && other < 1 && parameters.Get<float>(2) > 0;
        // Without this, a drop from 30 to 20 of 100 hit points would start the six seconds of
        // advice again.
        if (before == (_isOut, _isHurt, _isEmpty)) return;
        StopRoutine(_telling);
        // Being out comes before the rest, and an empty weapon before wounds. Who is empty but has
        // a spare is told of the weapon wheel, hurt or not; with no flag set, null clears the
        // text.
        if (_isOut) _telling = StartRoutine(CountDown());
        else if (_isHurt && !_isEmpty) _telling = StartRoutine(TellWay("advice_hurt", "Heart", SecondsHurt));
        else if (_isEmpty && !HasSpare) _telling = StartRoutine(TellWay("advice_empty", "Paint", float.PositiveInfinity));
        else Tell(_isEmpty ? "weapon_wheel".Translate() : null);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (GetData<DataResource>(ReferenceType.Resources, "resources.experience") is { Value: <= 0 }) StartRoutine(Teach());
    }

    private IEnumerator Teach()
    {
        yield return new WaitSeconds(FirstTip);
        // The tip gives way to a text that is still running, and is then dropped, not put off.
        if (!_isOut && _telling is not { IsDone: false }) _telling = StartRoutine(TellFor("tip_heads".Translate(), SecondsHurt));
    }

    private static void Tell(string? text) => ExtensionsBase.Reaction(StaticType.UI, Message.BattleInformation, [text]);

    private static bool Carries(IWeaponData data) =>
        GameManager?.CurrentTransform?.Object.GetComponent<WEAPONS.WeaponSwitcher>()?.Weapons.Exists(held => held.Exists() && held.GetComponent<IWeaponBehaviour>()?.WeaponData?.Id == data.Id) == true;

    /// <summary>The table counts too, and would cover this.</summary>
    private IEnumerator CountDown()
    {
        string? told = null;
        for (var left = HitPointsSystem.RespawnSeconds; left > 0; left -= World.Time.Delta)
        {
            var text = World.Find<WindowResult>() != null ? null : "advice_out".Translate().Format(DeviceText.Whole(MathF.Ceiling(left)));
            // The loop runs each frame, but the text goes out only when it changes: from 2.9 to
            // 2.1 seconds left it stays at 3.
            if (text != told) Tell(told = text);
            yield return null;
        }

        Tell(null);
    }

    /// <summary>Where the nearest thing of the name lies, as the player looks; nothing where there is none.</summary>
    private string WayTo(string name)
    {
        if (GameManager?.CurrentTransform is not { } own || MainCamera?.Camera is not { } camera) return "";
        var ways = World.FindAll<Reappears>().Where(place => place.thing is { ActiveSelf: true } thing && thing.Name == name).Select(place => place.Transform.Position - own.Position).ToList();
        if (ways.Count == 0) return "";
        var way = ways.MinBy(static way => way.LengthSquared());
        var ahead = camera.Transform.Forward;
        // Both axes are level, so looking up or down doesn't change the side. Looking along +Z
        // with the way (3, 0, -4), forward is -4 and right is 3: the thing is behind, 5 away.
        // Height counts only in the distance.
        var (forward, right) = (Vector3.Dot(way, Vector3.Normalize(ahead with { Y = 0 })), Vector3.Dot(way, Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead))));
        var side = MathF.Abs(forward) >= MathF.Abs(right) ? (forward > 0 ? "way_ahead" : "way_behind") : right > 0 ? "way_right" : "way_left";
        return "  ·  " + side.Translate().Format(DeviceText.Whole(MathF.Ceiling(way.Length())));
    }

    private IEnumerator TellWay(string advice, string thing, float seconds)
    {
        // Six seconds make 12 rounds, each measuring the way anew because the player moves.
        // Infinity never shrinks, so that advice lasts until StopRoutine ends it.
        for (var left = seconds; left > 0; left -= Look)
        {
            Tell(advice.Translate() + WayTo(thing));
            yield return new WaitSeconds(Look);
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
