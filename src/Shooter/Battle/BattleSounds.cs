/*
 * Turns battle messages into sounds for the player. Reaction picks the sound by the kind of
 * message and its parameters and hands it to Play; changes of hit points go through Feel first,
 * which compares them with the last value kept in _hitPoints.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Lets the player hear what concerns himself: hits and hearts, the last seconds, and how it ends.</summary>
public class BattleSounds : Panel
{
    private const int SecondsBeforeStart = 3;
    private const int SecondsBeforeEnd = 10;

    [ContentKey("sound")]
    public int tag = -1;

    [ContentKey("sound")]
    public int hurt = -1;

    [ContentKey("sound")]
    public int healed = -1;

    [ContentKey("sound")]
    public int isOut = -1;

    [ContentKey("sound")]
    public int second = -1;

    [ContentKey("sound")]
    public int go = -1;

    [ContentKey("sound")]
    public int victory = -1;

    [ContentKey("sound")]
    public int defeat = -1;

    private float _hitPoints;

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Kills:
                Play(tag);
                break;
            case Message.ParameterChanged when parameters.Get<SettingName?>() == SettingName.HP:
                Feel(parameters.Get<float>());
                break;
            // In the game it ticks from 10 down to 1, before the start from 3; in other phases
            // Last gives 0, so no number passes.
            case Message.Timer when parameters.Int() > 0 && parameters.Int() <= Last(parameters.Get<GamePhase>()):
                Play(second);
                break;
            case Message.Annoncement when parameters.Str() == $"label_{GamePhase.Game}":
                Play(go);
                break;
            // Any result but a victory plays the defeat sound.
            case Message.Result when parameters.Get<List<StatisticItem>>() != null && parameters.Get<bool>():
                Play(parameters.Get<BattleResult>() == BattleResult.Victory ? victory : defeat);
                break;
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.Awards);
    }

    private static int Last(GamePhase phase) => phase switch
    {
        GamePhase.WaitingForStart => SecondsBeforeStart,
        GamePhase.Game => SecondsBeforeEnd,
        _ => 0,
    };

    private static void Play(int sound)
    {
        // A sound left at -1 stays silent.
        if (sound >= 0) Sounds?.Play(sound);
    }

    /// <summary>Nobody is healed by coming back.</summary>
    private void Feel(float left)
    {
        // From 100 to 60 plays hurt, from 60 to 0 isOut, from 40 to 60 healed. From 0 to 100 is
        // silent, which also covers the first value.
        if (left < _hitPoints) Play(left > 0 ? hurt : isOut);
        else if (left > _hitPoints && _hitPoints > 0) Play(healed);
        _hitPoints = left;
    }
}
