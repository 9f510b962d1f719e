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
        switch (message)
        {
            case Message.SetTeamScore:
                Array.FindLast(teamScores, score => score.team == parameters.Int())?.SetScore(parameters.Get<int>(1));
                break;
            case Message.ToBattle:
                Clear();
                break;
            case Message.Timer:
                Show(parameters.Int(), parameters.Get<GamePhase>());
                break;
            // A second is told when it has passed: during the first one the end of the wait would stand there.
            case Message.Annoncement when parameters.Str() == $"label_{GamePhase.Game}":
                Show(ExtensionsBase.Instance<GameRules>(StaticType.GameRules)?.Processor?.gameTime ?? 0, GamePhase.Game);
                break;
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Clear();
    }

    private void Show(int seconds, GamePhase phase)
    {
        var time = Math.Max(0, seconds).ToTime();
        timer?.Value = time;
        Event(Message.BattleTime, time, phase);
    }

    private void Clear()
    {
        timer?.Value = "";
        foreach (var score in teamScores) score.SetScore(0);
    }
}
