/*
 * Shows hints one after another from a single queue. OnStart appends the general hints while the
 * session count is at most matches, so with 2 they come in sessions 1 and 2 but not in 3; a
 * picked-up power-up puts its own hint at the front. Each addition restarts the one routine that
 * empties the queue.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Says in the first matches what it is about, and always what a power-up does.</summary>
public class FirstHints : UIBase, ISubscriber
{
    /// <summary>Matches in which the hints come.</summary>
    public int matches = 2;

    /// <summary>Seconds for each.</summary>
    public float time = 7;

    /// <summary>Seconds for what a power-up does.</summary>
    public float pickUpTime = 3;

    [ContentKey("text")]
    public string[] hints = [];

    public SceneObject? panel;
    public Text? text;

    private readonly List<(string Words, float Time)> _toTell = [];
    private Routine? _telling;

    public override string Description { get; set; } = "FirstHints";

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.BattleInformation && parameters.Get<BonusHaslow>() is { hint.Length: > 0 } bonus) Tell(0, bonus.hint, pickUpTime);
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (GetData<DataLong>(ReferenceType.Longs, "longs.sessions") is { } sessions && sessions.Value <= matches) foreach (var hint in hints) Tell(_toTell.Count, hint, time);
    }

    /// <summary>
    /// A hint leaves the queue only after its full time, so an interrupted one is told again from
    /// the start: if P comes 3 seconds into A, the queue is P, A, B. The restart also keeps entry 0
    /// the one on show, which RemoveAt(0) relies on.
    /// </summary>
    private void Tell(int turn, string words, float seconds)
    {
        _toTell.Insert(turn, (words, seconds));
        StopRoutine(_telling);
        _telling = StartRoutine(Tell());
    }

    private IEnumerator Tell()
    {
        while (_toTell.Count > 0)
        {
            var (words, seconds) = _toTell[0];
            panel?.SetActive(true);
            text?.Value = words.Translate();
            yield return new WaitSeconds(seconds);
            _toTell.RemoveAt(0);
            panel?.SetActive(false);
            yield return new WaitSeconds(1);
        }
    }
}
