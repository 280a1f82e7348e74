namespace Tidemark.Game.Edition;

/// <summary>Counts nothing, so that nobody tracks what the player does.</summary>
public sealed class SilentStatistics : IStatisticsManager
{
    public void TJCustomEvent(string id) { }
    public void TJCustomEvent(string id, string label) { }
    public void TJCustomEvent(string id, IReadOnlyDictionary<string, string> values) { }
    public void StartLevel(string level) { }
    public void FinishLevel(string level, string score) { }
    public void FailLevel(string level, string score) { }
}
