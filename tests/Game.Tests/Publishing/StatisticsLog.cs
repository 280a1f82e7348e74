/*
 * Turns every call into one line of text, kept in the order of the calls, so that a test can
 * compare whole sequences. Labels are quoted, which keeps an empty one visible as '', and the
 * scores of levels are left out.
 */
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

/// <summary>Writes down the events that are reported to the statistics.</summary>
internal sealed class StatisticsLog : IStatisticsManager
{
    public List<string> Events { get; } = [];

    public void TJCustomEvent(string id) => Events.Add(id);
    public void TJCustomEvent(string id, string label) => Events.Add($"{id} '{label}'");
    public void TJCustomEvent(string id, IReadOnlyDictionary<string, string> values) => Events.Add($"{id} {string.Join(", ", values.Select(pair => $"{pair.Key}={pair.Value}"))}");
    public void StartLevel(string level) => Events.Add($"start {level}");
    public void FinishLevel(string level, string score) => Events.Add($"finish {level}");
    public void FailLevel(string level, string score) => Events.Add($"fail {level}");
}
