using System.Numerics;

namespace Varnok;

/// <summary>Up to four ranks between which the level-up window draws its bar.</summary>
public class RewardsInterval
{
    public IRank? startRank;
    public IRank? firstStepRank;
    public IRank? secondStepRank;
    public IRank? thirdStepRank;

    /// <summary>Puts the rank into the first free place; false for the last place and when all are taken.</summary>
    public bool FillRank(IRank rank)
    {
        if (startRank == null) startRank = rank;
        else if (firstStepRank == null) firstStepRank = rank;
        else if (secondStepRank == null) secondStepRank = rank;
        else
        {
            thirdStepRank ??= rank;
            return false;
        }

        return true;
    }

    /// <summary>The levels, 0 for a free place.</summary>
    public Vector4 GetLevels() =>
        new(startRank?.Level ?? 0, firstStepRank?.Level ?? 0, secondStepRank?.Level ?? 0, thirdStepRank?.Level ?? 0);
}
