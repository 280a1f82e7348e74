namespace Tidemark.Game;

/// <summary>Asks for the next voyage.</summary>
public sealed class LeaveIslandMissionCondition : MissionCondition
{
    private GameSaveData? _save;

    protected override void OnInitialize()
    {
        _save = Save;
        _save.TripWasMade += OnTripWasMade;
    }

    protected override void OnDeInitialize()
    {
        _save?.TripWasMade -= OnTripWasMade;
        _save = null;
    }

    private void OnTripWasMade() => CurrentValue = 1;
}
