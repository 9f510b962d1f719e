using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A part of the way, up to its boss. Its settings say how many bricks an island has (Count), how much of the longest gap
/// comes up (Scope), how far the next island lies higher or lower (Jump) and how fast enemies are (Speed).
/// </summary>
public class ReferenceStageVennic : Reference
{
    /// <summary>The first one.</summary>
    public bool isDefault;

    public Settings settings = new();

    /// <summary>Islands before that of the boss.</summary>
    public long stepsToBoss;

    public ReferenceLootBox reward = new();
    public ReferenceEnemyChances enemyChances = new();
    public ReferenceChestChances chestChances = new();

    public string bossPrephPath = "";

    public string allyPrephPath = "";

    public bool IsDefault => isDefault;
    public Settings Settings => settings;
    public long StepsToBoss => stepsToBoss;
    public ReferenceLootBox Reward => reward;
    public ReferenceEnemyChances EnemyChances => enemyChances;
    public ReferenceChestChances ChestChances => chestChances;
    public string BossPrephPath => bossPrephPath;
    public string AllyPrephPath => allyPrephPath;
}

public class ReferenceStagesVennic() : ReferenceTable<ReferenceStageVennic>(ReferenceType.Stages)
{
    /// <summary>An import changes known rows and brings no new ones.</summary>
    public override void Save(List<IReference> list) { }
}

/// <summary>How often an enemy is chosen, and whether it then appears.</summary>
public class ReferenceEnemyChance : ReferenceBase
{
    [ContentKey("row")]
    public string enemyId = "enemy.simple";
    public float chanceValue = 0.5f;
    public float weight;

    public string EnemyID => enemyId;
    public float ChanceValue => chanceValue;
    public float Weight => weight;
}

public class ReferenceEnemyChances() : ReferenceTable<ReferenceEnemyChance>(ReferenceType.Enemies)
{
    /// <summary>An import changes known rows and brings no new ones.</summary>
    public override void Save(List<IReference> list) { }
}

public class ReferenceChestChance : ReferenceBase
{
    [ContentKey("row")]
    public string chestId = "chest.weapon";
    public float chanceValue = 0.5f;

    public string ChestID => chestId;
    public float ChanceValue => chanceValue;
}

public class ReferenceChestChances() : ReferenceTable<ReferenceChestChance>(ReferenceType.Chests)
{
    /// <summary>An import changes known rows and brings no new ones.</summary>
    public override void Save(List<IReference> list) { }
}
