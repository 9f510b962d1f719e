namespace Varnok.Engine;

/// <summary>The names that the common clips expect of people's bones.</summary>
internal static class BoneNames
{
    public const string Hips = "hips";
    public const string Chest = "chest";

    /// <summary>Which bone moves for one that a simple model lacks, and by what share of its turn.</summary>
    public static readonly (string Missing, string Carrier, float Share)[] StandIns =
    [
        (Chest, Hips, 1),
        ("leftForearm", "leftArm", 0.5f),
        ("rightForearm", "rightArm", 0.5f),
    ];

    /// <summary>Upper part, lower part and end of each limb, in the order of <see cref="IkGoal"/>.</summary>
    public static readonly (string Upper, string Lower, string End)[] Limbs =
    [
        ("leftLeg", "leftShin", "leftFoot"),
        ("rightLeg", "rightShin", "rightFoot"),
        ("leftArm", "leftForearm", "leftHand"),
        ("rightArm", "rightForearm", "rightHand"),
    ];
}
