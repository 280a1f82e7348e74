namespace Tidemark.Game;

/// <summary>Asks the player to ride an animal for the first time, which is free.</summary>
public sealed class DrivePetMissionCondition : MissionCondition
{
    protected override void OnInitialize()
    {
        if (Save.FreePetWasGotten)
        {
            CurrentValue = 1;
            return;
        }
        Save.FreePetGotten += OnFreePetGotten;
    }

    protected override void OnDeInitialize() => Save.FreePetGotten -= OnFreePetGotten;

    private void OnFreePetGotten() => CurrentValue = 1;
}
