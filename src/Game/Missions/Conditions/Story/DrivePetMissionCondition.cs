namespace Tidemark.Game;

/// <summary>Asks for the first ride, which is free.</summary>
public sealed class DrivePetMissionCondition : MissionCondition
{
    private GameSaveData? _save;

    protected override void OnInitialize()
    {
        if (Save.FreePetWasGotten)
        {
            CurrentValue = 1;
            return;
        }
        _save = Save;
        _save.FreePetGotten += OnFreePetGotten;
    }

    protected override void OnDeInitialize()
    {
        _save?.FreePetGotten -= OnFreePetGotten;
        _save = null;
    }

    private void OnFreePetGotten() => CurrentValue = 1;
}
