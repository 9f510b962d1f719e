/*
 * Finds quests by id and turns the diary's lists of ids, which hold the player's progress, into
 * lists of quests.
 */
using Varnok.Engine;

namespace Varnok.QUESTS;

/// <summary>The quest book of a shooter. Of two quests with one id the first counts. No game uses it.</summary>
public class QuestsController : StaticBehaviour
{
    public Quest[] quests = [];

    private Dictionary<int, Quest>? _questsDictionary;

    public override StaticType StaticType => StaticType.QuestsController;

    public Diary Diary { get; } = new();

    public Dictionary<int, Quest> QuestsDictionary
    {
        get
        {
            // Built at the first lookup and then kept, so the quests must be set before; later
            // changes to the array don't show here.
            if (_questsDictionary != null) return _questsDictionary;
            _questsDictionary = [];
            foreach (var quest in quests)
                if (!_questsDictionary.TryAdd(quest.ID, quest)) Log.Error($"There are two quests {quest.ID}", this);
            return _questsDictionary;
        }
    }

    public void Swith(int id) => Diary.Switch(id);

    public void Complete(int id) => Diary.Complete(id);

    public List<Quest> GetAvailable() => GetListQuestsByIds(Diary.Available);

    public List<Quest> GetCurrent() => GetListQuestsByIds(Diary.Current);

    public List<Quest> GetCompleted() => GetListQuestsByIds(Diary.Completed);

    /// <summary>
    /// Keeps the order of the ids and drops those without a quest: with only quest 3 known, [3, 9,
    /// 3] gives it twice.
    /// </summary>
    public List<Quest> GetListQuestsByIds(List<int> ids) => [.. ids.Select(QuestsDictionary.GetValueOrDefault).OfType<Quest>()];
}
