using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A reward that the player sees but has not taken yet. It is on the disk as soon as he sees it: whoever closes the game at the
/// table finds it paid at the next start, once and without the part for an advertisement.
/// </summary>
public static class OwedReward
{
    private static readonly (string Owed, string Resource)[] Parts =
        [("longs.owed.gold", "resources.gold"), ("longs.owed.experience", "resources.experience")];

    public static void Set(PlayerHaslow group)
    {
        if (VelmoreBase.Payer is not { } payer) return;
        Note(0, group.Reward?.GetAmount(payer) ?? 0);
        Note(1, group.RewardPlace?.GetAmount(payer) ?? 0);
        VelmoreBase.Profile?.SaveImmediate();
    }

    /// <summary>The reward is being paid in the usual way.</summary>
    public static void Clear()
    {
        for (var i = 0; i < Parts.Length; i++) Note(i, 0);
    }

    /// <summary>Pays what the last visit left open.</summary>
    public static void Pay()
    {
        foreach (var (owed, resource) in Parts)
        {
            if (Record(owed) is not { Value: > 0 } left) continue;
            ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, resource)?.Increment(left.Value);
            left.Set(0);
        }
    }

    private static void Note(int part, double amount) => Record(Parts[part].Owed)?.Set((long)amount);

    private static DataLong? Record(string id) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id);
}
