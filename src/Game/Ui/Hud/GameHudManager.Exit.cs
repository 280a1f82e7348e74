using Platform = Tidemark.Game.Edition.Platform;

namespace Tidemark.Game;

// Escape closes what is open, and else offers to leave the game.
public sealed partial class GameHudManager
{
    /// <summary>Whether Escape may ask to leave the game.</summary>
    public static bool canShowExit { get => Exit is { IsAllowed: true, IsCovered: false }; set => Exit.IsAllowed = value; }

    /// <summary>Whether the dialog that offers to leave the game is open.</summary>
    public static bool showExit { get => Exit.IsAsked; set => Exit.IsAsked = value; }

    /// <summary>Whether the loading view covers the game, for example between two levels.</summary>
    public static bool IsCovered { get => Exit.IsCovered; internal set => Exit.IsCovered = value; }

    private static ExitState Exit => World.Current.State<ExitState>();

    private void GoBack()
    {
        // The player does not see yet what Escape would close.
        if (IsCovered || UIScreenLayout.IsLoading || World.Find<LoomAppSplash>() is not null)
            return;
        if (UserInputService.Instance?.BackButtonController?.PropagateBackButtonPressed() != true && canShowExit)
            ShowExitGame();
    }

    public static void ShowExitGame()
    {
        World.Current.Preferences.Flush();
        Log.Info("按返回键 - 退出游戏");
        if (Platform.IsSupportExit())
        {
            Log.Info("按返回键 - 原生退出游戏");
            Platform.OpenExitGame();
            return;
        }
        Log.Info("按返回键 - 游戏内退出");
        if (showExit)
            return;
        showExit = true;
        ExitGameScreen.Show(new ExitGameScreen.Input());
    }

    private sealed class ExitState
    {
        public bool IsAllowed { get; set; } = true;
        public bool IsCovered { get; set; }
        public bool IsAsked { get; set; }
    }
}
