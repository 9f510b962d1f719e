using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The ranks, from the lowest. The design gives all of them, or two (or three) from which <see cref="Generate"/> makes the rest.
/// </summary>
public class ReferenceRanks() : ReferenceTable<ReferenceRank>(ReferenceType.Ranks), IFilled
{
    private const int Generated = 98;
    private const double Step = 7;

    /// <summary>By how much the thresholds of generated ranks grow.</summary>
    public double coeff = 1.1;

    /// <summary>Added to the experience before it grows and taken off afterwards.</summary>
    public int startError;

    /// <summary>Numbers the ranks by their places.</summary>
    public override void Save(List<IReference> list)
    {
        base.Save(list);
        Number();
    }

    /// <summary>A rank without a name of its own is called by its number.</summary>
    public void OnFilled()
    {
        Number();
        foreach (var rank in items)
            if (rank.name.Length == 0) rank.SetLevel(rank.level);
    }

    /// <summary>A rank for the end of the table.</summary>
    public override IReference? CreateItem(JsonMap dictionary)
    {
        if (base.CreateItem(dictionary) is not ReferenceRank rank) return null;
        rank.id = $"ranks.{items.Count}";
        rank.level = items.Count + 1;
        rank.exp = items is [.., var last] ? last.exp + Step : 0;
        return rank;
    }

    /// <summary>Extends a table of two or three ranks to a hundred.</summary>
    public void Generate()
    {
        if (items.Count is not (2 or 3)) return;
        for (var i = 0; i < Generated; i++)
        {
            var right = items[i + 1];
            if (i == 0) right.SetCoeff(coeff);
            else right.exp += startError;
            var next = items[i] + right;
            right.exp -= startError;
            next.exp -= startError;
            next.SetCoeff(coeff);
            next.SetLevel(i + 3);
            items.Add(next);
        }

        Save(Items);
    }

    private void Number()
    {
        for (var i = 0; i < items.Count; i++) items[i].Level = i + 1;
    }
}
