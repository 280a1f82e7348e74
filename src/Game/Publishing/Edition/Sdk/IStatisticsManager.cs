namespace Tidemark.Game.Edition;

/// <summary>The publisher's statistics.</summary>
public interface IStatisticsManager
{
    void TJCustomEvent(string id);
    void TJCustomEvent(string id, string label);
    void TJCustomEvent(string id, IReadOnlyDictionary<string, string> values);

    void StartLevel(string level);
    void FinishLevel(string level, string score);
    void FailLevel(string level, string score);
}
