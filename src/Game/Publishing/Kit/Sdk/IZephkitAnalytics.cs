namespace Tidemark.Game;

/// <summary>The kit's reports about what players do. Nothing comes back from them.</summary>
public interface IZephkitAnalytics
{
    void TrackEvent(string name, string parameter);
    void TrackEvent(string name, int first, int second, string text, string context);

    void TrackLevelStarted(string tag, int level);
    void TrackLevelCompleted(string tag, int level, int score);
    void TrackLevelFailed(int level, int score);

    /// <summary>A stage of the level that is open.</summary>
    void TrackChunkStarted(string name, int number);

    void TrackChunkCompleted();
    void TrackChunkFailed();

    /// <summary>A level beside the main road.</summary>
    void TrackLevelExtraStarted(string tag);

    void TrackLevelExtraCompleted(string tag, int score);

    /// <summary>Money that the game gives freely.</summary>
    /// <param name="amount">How much came.</param>
    /// <param name="total">What there was before.</param>
    /// <param name="place">Where it came from.</param>
    void TrackSoftIncome(int amount, int total, string place);

    void TrackSoftOutcome(int amount, int total, string place);

    /// <summary>Money that is dear.</summary>
    void TrackHardIncome(int amount, int total, string place);

    void TrackHardOutcome(int amount, int total, string place);

    void TrackRewardedOffer(string place, string extra);
    void TrackItem(string item);
    void TrackTutorialStep(string tutorial, string step);
    void TrackPurchase(object? record);
}
