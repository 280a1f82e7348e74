namespace Tidemark.Game;

/// <summary>Asks for the next voyage.</summary>
public sealed class LeaveIslandMissionCondition : MissionCondition
{
    protected override void OnInitialize() => Save.TripWasMade += OnTripWasMade;
    protected override void OnDeInitialize() => Save.TripWasMade -= OnTripWasMade;

    private void OnTripWasMade() => CurrentValue = 1;
}
