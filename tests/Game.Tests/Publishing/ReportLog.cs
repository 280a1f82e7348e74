/*
 * Turns each call of the analytics interface into one line of text and keeps the lines in order,
 * so that a test can compare a whole list at once. The wording is part of what the tests expect,
 * so a change of format here breaks their asserts.
 */
namespace Tidemark.Game.Tests.Publishing;

/// <summary>Writes down the events that are reported to the publisher's kit.</summary>
internal sealed class ReportLog : IZephkitAnalytics
{
    public List<string> Reports { get; } = [];

    public void TrackEvent(string name, string parameter) => Reports.Add($"{name} {parameter}");
    /// <summary>
    /// The context is left out. An empty text would leave a blank at the end, which TrimEnd
    /// removes.
    /// </summary>
    public void TrackEvent(string name, int first, int second, string text, string context) => Reports.Add($"{name} {first} {second} {text}".TrimEnd());
    public void TrackLevelStarted(string tag, int level) => Reports.Add($"level {level} started {tag}");
    public void TrackLevelCompleted(string tag, int level, int score) => Reports.Add($"level {level} completed {score} {tag}".TrimEnd());
    public void TrackLevelFailed(int level, int score) => Reports.Add($"level {level} failed {score}");
    public void TrackChunkStarted(string name, int number) => Reports.Add($"stage {number} started {name}");
    public void TrackChunkCompleted() => Reports.Add("stage completed");
    public void TrackChunkFailed() => Reports.Add("stage failed");
    public void TrackLevelExtraStarted(string tag) => Reports.Add($"extra started {tag}");
    public void TrackLevelExtraCompleted(string tag, int score) => Reports.Add($"extra completed {tag}");
    /// <summary>
    /// The total is printed as it is handed over, which is the sum before the change: "hard +10 on
    /// 90".
    /// </summary>
    public void TrackSoftIncome(int amount, int total, string place) => Reports.Add($"soft +{amount} on {total} {place}");
    /// <summary>
    /// The minus belongs to the text, so the amount comes without a sign: 45 spent out of 50 reads
    /// "soft -45 of 50".
    /// </summary>
    public void TrackSoftOutcome(int amount, int total, string place) => Reports.Add($"soft -{amount} of {total} {place}");
    public void TrackHardIncome(int amount, int total, string place) => Reports.Add($"hard +{amount} on {total} {place}");
    public void TrackHardOutcome(int amount, int total, string place) => Reports.Add($"hard -{amount} of {total} {place}");
    public void TrackRewardedOffer(string place, string extra) => Reports.Add($"offer {place}");
    public void TrackItem(string item) => Reports.Add($"item {item}");
    public void TrackTutorialStep(string tutorial, string step) => Reports.Add($"{tutorial} {step}");
    public void TrackPurchase(object? record) => Reports.Add($"purchase {record}");
}
