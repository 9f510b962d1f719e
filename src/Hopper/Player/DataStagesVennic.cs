using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The stages in their order: which one is played, where its boss waits, and who is met on the way.</summary>
public class DataStagesVennic() : DataCollection<DataStageVennic>(ReferenceType.Stages)
{
    /// <summary>A boss so far away never comes.</summary>
    private const long Never = int.MaxValue;

    /// <summary>A chance is drawn from a list of so many slots.</summary>
    private const int ChestSlots = 10;

    private const string LastStage = "Last";

    private readonly List<string> _randomChestList = [];
    private string _lastFilledChestStageId = "";
    private ReferenceLootBox? _savedReward;
    private long _nextStep;

    /// <summary>The stage that is played; nothing when all are finished.</summary>
    public DataStageVennic? Current
    {
        get
        {
            if (All.FirstOrDefault(static stage => stage.Current) is { } current) return current;
            if (All.Any(static stage => stage.Bought)) return null;
            var first = All.FirstOrDefault(static stage => stage.Reference is { isDefault: true });
            first?.SetCurrent(true);
            return first;
        }
        set
        {
            foreach (var stage in All.ToArray()) stage.SetCurrent(stage.Id == value?.Id);
        }
    }

    /// <summary>Islands from the very first one to the next boss, over all stages.</summary>
    public long NextBossStep
    {
        get
        {
            if (_nextStep != 0) return _nextStep;
            if (Current?.Reference is not { } row) return Never;
            return _nextStep = All.Where(stage => stage.Reference?.order <= row.order).Sum(static stage => stage.Reference!.stepsToBoss);
        }
    }

    /// <summary>The row by which the way is made now: after the last boss the way goes on like the last stage.</summary>
    public ReferenceStageVennic? ChanceStage => Current?.Reference ?? (Reference as ReferenceStagesVennic)?.items.LastOrDefault();

    /// <summary>Whom the bosses keep, stage by stage, and whether the player has freed them.</summary>
    public IEnumerable<(ReferenceStageVennic Stage, ReferenceAllyVennic Ally, bool IsFree)> Friends
    {
        get
        {
            var rows = ExtensionsBase.GetRefs<ReferenceAlliesVennic>(ReferenceType.Allies)?.items ?? [];
            var current = Current?.Reference?.order ?? long.MaxValue;
            foreach (var stage in (Reference as ReferenceStagesVennic)?.items ?? [])
                if (rows.Find(row => stage.allyPrephPath.EndsWith($"{row.allyType}", StringComparison.Ordinal)) is { } ally) yield return (stage, ally, stage.order < current);
        }
    }

    /// <summary>The boss is beaten: the next stage begins, and the reward waits until somebody takes it.</summary>
    public void StageComplete()
    {
        if (Current is not { Reference: { } row } finished) return;
        finished.SetBought();
        var next = All.FirstOrDefault(stage => stage.Reference?.order == row.order + 1);
        _savedReward = row.reward;
        _nextStep = next == null ? Never : NextBossStep + next.Reference!.stepsToBoss;
        Current = next;
    }

    /// <summary>Hands the saved reward to whoever pays it out, once.</summary>
    public void TakeSavedReward(Vector3 position)
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.Reward, _savedReward, position);
        _savedReward = null;
    }

    public DataStageVennic? GetById(int stageId)
    {
        Log.Info($"In Items with length {Items.Count} get elem by id = {stageId}");
        return All.FirstOrDefault(stage => stage.Reference?.order == stageId);
    }

    /// <summary>Who might wait on an island, by weight.</summary>
    public string? GetOneEnemyId()
    {
        var rows = ChanceStage?.enemyChances.items ?? [];
        var left = World.Current.Random.Range(0f, rows.Sum(static row => row.weight));
        return rows.Find(row => (left -= row.weight) <= 0)?.enemyId;
    }

    /// <summary>A chest for an island; empty for most.</summary>
    public string? GetNextSpawnChestId()
    {
        var stage = Current?.ReferenceId ?? LastStage;
        if (_lastFilledChestStageId != stage) FillChestList(stage);
        return _randomChestList.RandomElement();
    }

    /// <summary>A stage that came with an update is played by those, too, who had finished all.</summary>
    public override void Initialization()
    {
        base.Initialization();
        if (All.Any(static stage => stage.Current)) return;
        All.Where(static stage => !stage.Bought).MinBy(static stage => stage.Reference?.order ?? long.MaxValue)?.SetCurrent(true);
    }

    private void FillChestList(string stage)
    {
        _lastFilledChestStageId = stage;
        _randomChestList.Clear();
        foreach (var row in ChanceStage?.chestChances.items ?? [])
        {
            var chests = (int)(row.chanceValue * ChestSlots);
            for (var slot = 0; chests > 0 && slot < ChestSlots; slot++) _randomChestList.Add(slot < chests ? row.chestId : "");
        }
    }
}
