namespace Tidemark.Game;

// The stories that belong to the first island. Each is told once.
public sealed partial class StartReverieScreen
{
    private const string FirstIsland = "Level";

    /// <summary>Tells what the player has not heard yet.</summary>
    /// <param name="triggerSceneName">The level that was entered.</param>
    public static void ShowIfRequired(string? triggerSceneName)
    {
        if (triggerSceneName != FirstIsland || GameSaveData.Instance is not { } save)
            return;
        if (!save.StartReverieWasShown)
        {
            Tell(() => save.StartReverieWasShown = true,
                Princess("reverie_girl_1_key"), Hero("reverie_player_1_key"), Princess("reverie_girl_2_key"), Princess("reverie_girl_3_key"));
        }
        if (save is { PrincessWasEscaped: true, PrincessEscapedStoryWasShown: false })
        {
            Tell(() => save.PrincessEscapedStoryWasShown = true,
                Princess("after_kraken_boss_story_1_key"), Princess("after_kraken_boss_story_2_key"), Hero("after_kraken_boss_story_3_key"),
                Princess("after_kraken_boss_story_4_key"), Hero("after_kraken_boss_story_5_key"));
        }
        if (save is { HollowStoryWasShown: true, AfterHollowStoryWasShown: false })
            Tell(() => save.AfterHollowStoryWasShown = true, Princess("hollow_after_1_key"), Hero("hollow_after_2_key"));
    }

    public static Message Princess(string key) => new(key, GameSettings.Instance.GirlIcon, ChatMessage.Orientation.Right);
    public static Message Hero(string key) => new(key, GameSettings.Instance.PlayerIcon, ChatMessage.Orientation.Left);

    private static void Tell(Action remember, params Message[] messages) => Show(new Parameters(messages), transitCallback: remember);
}
