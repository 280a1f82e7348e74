namespace Tidemark.Game.Edition;

/// <summary>Reports how long a level was played, if the player closes the game there.</summary>
public sealed class PlayGameTime : Component
{
    private readonly PlayTime _time = new();

    protected override void OnStarted() => StartRoutine(_time.Count());
    protected override void OnApplicationQuit() => _time.Report();
}
