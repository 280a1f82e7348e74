namespace Tidemark.Game;

/// <summary>Reports nothing, so that nobody tracks what the player does.</summary>
public sealed class SilentAnalytics : IZephkitAnalytics
{
    public void TrackEvent(string name, string parameter) { }
    public void TrackEvent(string name, int first, int second, string text, string context) { }
    public void TrackLevelStarted(string tag, int level) { }
    public void TrackLevelCompleted(string tag, int level, int score) { }
    public void TrackLevelFailed(int level, int score) { }
    public void TrackChunkStarted(string name, int number) { }
    public void TrackChunkCompleted() { }
    public void TrackChunkFailed() { }
    public void TrackLevelExtraStarted(string tag) { }
    public void TrackLevelExtraCompleted(string tag, int score) { }
    public void TrackSoftIncome(int amount, int total, string place) { }
    public void TrackSoftOutcome(int amount, int total, string place) { }
    public void TrackHardIncome(int amount, int total, string place) { }
    public void TrackHardOutcome(int amount, int total, string place) { }
    public void TrackRewardedOffer(string place, string extra) { }
    public void TrackItem(string item) { }
    public void TrackTutorialStep(string tutorial, string step) { }
    public void TrackPurchase(object? record) { }
}
