using System.Numerics;
using Varnok.Engine;
using Varnok.KELBRIN;

namespace Varnok.Snowballers;

/// <summary>Shoots at snowmen as a person would: waits for the line, and presses a little too early or too late.</summary>
/// <param name="Slip">How far from the right moment most presses are, in seconds.</param>
/// <param name="Rest">Seconds between a shot and the next look.</param>
/// <param name="IsBlind">Presses without looking.</param>
internal sealed record Hand(HeadlessHost Host, float Slip, float Rest, bool IsBlind, Random Random)
{
    private const float Page = 3;

    private SnowBattle Battle => Host.World.Find<SnowBattle>()!;

    private PlayerControllerKelbrin Player => Host.World.Find<PlayerControllerKelbrin>()!;

    /// <summary>One try, with the time that a page before it takes. Returns whether it was won.</summary>
    public bool Play()
    {
        Host.Run(Page);
        Host.Hand.Press(Key.Space);
        for (var frame = 0; frame < 60 && !Battle.IsRunning; frame++) Host.Step();
        var press = float.MaxValue;
        var rest = 0f;
        for (var frame = 0; frame < 18000 && Battle is { Hearts: > 0, Left: > 0 }; frame++)
        {
            Host.Step();
            press -= 1 / 60f;
            rest -= 1 / 60f;
            if (press <= 0)
            {
                Host.Hand.Press(Key.Space);
                (press, rest) = (float.MaxValue, Rest);
            }
            else if (press > 1000 && rest <= 0 && Soonest() is { } soonest)
            {
                press = Math.Max(0.001f, soonest + (Slip * Normal()));
            }
        }

        var isWon = Battle.Left == 0;
        Host.Run(1.4);
        return isWon;
    }

    /// <summary>Seconds until the line meets somebody, if that is near.</summary>
    private float? Soonest()
    {
        if (IsBlind) return 0;
        var mount = Player.weaponPoint!;
        var times = Battle.Snowmen.Select(snowman =>
        {
            var way = snowman.figure!.ToWorld(new Vector3(0, 1.2f, 0)) - mount.Position;
            var missing = -float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - Player.eulerAngles.X;
            return missing / (Player.direction * Player.angularSpeed);
        }).Where(static time => time is >= 0 and < 0.25f).ToList();
        return times.Count == 0 ? null : times.Min();
    }

    private float Normal() => MathF.Sqrt(-2 * MathF.Log(1 - Random.NextSingle())) * MathF.Cos(MathF.Tau * Random.NextSingle());
}
