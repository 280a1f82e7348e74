namespace Tidemark.Game;

/// <summary>Tells the publisher what happens in the game.</summary>
public interface IZephkitAnalytics
{
    void TrackEvent(string name, string parameter);
    void TrackEvent(string name, int first, int second, string text, string context);

    void TrackLevelStarted(string tag, int level);
    void TrackLevelCompleted(string tag, int level, int score);
    void TrackLevelFailed(int level, int score);

    /// <summary>The kit calls a mission a level, and a stage of a mission a chunk.</summary>
    void TrackChunkStarted(string name, int number);

    void TrackChunkCompleted();
    void TrackChunkFailed();

    /// <summary>Reports that the player comes to a place other than the main island, such as a cave.</summary>
    void TrackLevelExtraStarted(string tag);

    void TrackLevelExtraCompleted(string tag, int score);

    /// <summary>Reports that the player got money that is easy to get, such as coins.</summary>
    /// <param name="amount">How much the player got.</param>
    /// <param name="total">How much he had before.</param>
    /// <param name="place">Where the money came from.</param>
    void TrackSoftIncome(int amount, int total, string place);

    void TrackSoftOutcome(int amount, int total, string place);

    /// <summary>Reports that the player got money that is hard to get, such as gold.</summary>
    void TrackHardIncome(int amount, int total, string place);

    void TrackHardOutcome(int amount, int total, string place);

    void TrackRewardedOffer(string place, string extra);
    void TrackItem(string item);
    void TrackTutorialStep(string tutorial, string step);
    void TrackPurchase(object? record);
}
