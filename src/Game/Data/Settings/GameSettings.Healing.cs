namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private HealingSettings _healingSettings = new();

    /// <summary>How often a fallen enemy or a broken barrel leaves a heart, from 0 to 1.</summary>
    public float HeahthResourceSpawnChance => _healingSettings.HeahthResourceSpawnChance;

    /// <summary>The share of the hero's full health that a heart gives him.</summary>
    public float HeahthResourceHealValue => _healingSettings.HeahthResourceHealValue;

    public float HealingFountainTimer => _healingSettings.HealingFountainTimer;

    /// <summary>Whether fountains cost a ticket or a video.</summary>
    public bool HealingFountainForVideo => _healingSettings.HealingFountainForVideo;

    /// <summary>Whether the first fountain of a level is free.</summary>
    public bool FirstHealingFountainForFree => _healingSettings.FirstHealingFountainForFree;

    private sealed class HealingSettings
    {
        [field: Authored] public float HeahthResourceSpawnChance { get; private set; } = 0.05f;
        [field: Authored] public float HeahthResourceHealValue { get; private set; } = 0.25f;
        [field: Authored] public float HealingFountainTimer { get; private set; } = 2;
        [field: Authored] public bool HealingFountainForVideo { get; private set; }
        [field: Authored] public bool FirstHealingFountainForFree { get; private set; } = true;
    }
}
