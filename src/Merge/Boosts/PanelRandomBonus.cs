using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Sends an offer over the bay from time to time.</summary>
public class PanelRandomBonus : VelmoreBase
{
    /// <summary>Where the offers drift to and fro.</summary>
    public Way? way;

    /// <summary>What they hang below.</summary>
    public Transform? root;

    private ReferenceRandomBonuses? _referenceRandomBonuses;

    public void Spawn()
    {
        if (GetBonus() is { } row && GetData<DataRandomBonus>(ReferenceType.RandomBonuses, row.Id) is { } offer)
            UIItemType.ItemRandomBonus.Create(root ?? Transform, offer, way);
    }

    /// <summary>Draws by the weights an offer that the player can use.</summary>
    public ReferenceRandomBonus? GetBonus()
    {
        if (_referenceRandomBonuses?.items.FindAll(static row => row.Data is not DataRandomBonus { IsFull: true }) is not { } rows) return null;
        var drawn = World.Random.Range(0f, rows.Sum(static row => (float)row.weight));
        foreach (var row in rows)
        {
            drawn -= row.weight;
            if (drawn <= 0) return row;
        }

        // The sum may have been rounded.
        return rows.LastOrDefault();
    }

    protected override void OnStart()
    {
        _referenceRandomBonuses = GetRefs<ReferenceRandomBonuses>(ReferenceType.RandomBonuses);
        if (_referenceRandomBonuses != null) StartRoutine(SpawnForever(_referenceRandomBonuses.period));
    }

    private IEnumerator SpawnForever(Clamper period)
    {
        while (true)
        {
            yield return new WaitSeconds(World.Random.Range(period.min, period.max));
            Spawn();
        }
    }
}
