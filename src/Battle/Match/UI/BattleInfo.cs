using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The place where a team's score stands.</summary>
public class TeamScore
{
    public int team;
    public Text? text;

    public void SetScore(int score) => text?.Value = score.ToString(CultureInfo.InvariantCulture);
}

/// <summary>The time that is left in a match, and how it stands. Its subscribers hear the time as text.</summary>
public class BattleInfo : SenderComponent
{
    public Text? timer;
    public TeamScore[] teamScores = [];

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetTeamScore) Array.FindLast(teamScores, score => score.team == parameters.Int())?.SetScore(parameters.Get<int>(1));
        if (message == Message.ToBattle) Clear();
        if (message != Message.Timer) return;
        var time = Math.Max(0, parameters.Int()).ToTime();
        // The first second of the match is told only when it has passed.
        var begins = parameters.Int() <= 0 && parameters.Get<GamePhase>() == GamePhase.WaitingForStart;
        timer?.Value = begins && ExtensionsBase.Instance<GameRules>(StaticType.GameRules)?.Processor is { } rules ? rules.gameTime.ToTime() : time;
        Event(Message.BattleTime, time, parameters.Get<GamePhase>());
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Clear();
    }

    private void Clear()
    {
        timer?.Value = "";
        foreach (var score in teamScores) score.SetScore(0);
    }
}
