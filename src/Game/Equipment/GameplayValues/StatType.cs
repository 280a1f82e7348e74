namespace Tidemark.Game;

/// <summary>The values that equipment and monuments can raise.</summary>
public enum StatType
{
    None = -1,
    HealthBonus = 0,
    AttackCriticalChance = 1,
    HealthRestoreBonus = 2,
    ToolBonus = 3,
    PlayerStorageBonus = 4,
    WorkerBonus = 5,
    FarmerBonus = 6,
    FisherBonus = 7,
    DropChance = 8,
    TurrelAttackBonus = 9,
    StoneMineBonus = 10,
    IronMineBonus = 11,
    SawmillBonus = 12,
    FishingMineBonus = 13,
    FruitBonus = 14,
    PlayerBagBonus = 15,
    ArtifactDropChance = 16,
    DiamondDropChance = 17,
    AttackPowerBonus = 18,
    VegetableBonus = 19,
    FishingHutBonus = 20,
    PetBonus = 21,
    BagBonus = 22,
    Count = 23,
}
