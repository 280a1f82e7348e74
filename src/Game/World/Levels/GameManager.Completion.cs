namespace Tidemark.Game;

// How a level ends that can be won or lost. So far there is no such level.
public sealed partial class GameManager
{
    public void CompleteLevel(bool isWin)
    {
        StopLevel(isWin);
        if (!isWin)
            ShowFailScreen();
    }

    private void ShowFailScreen() => FailScreen.Show(new FailScreen.Input(ShowSkipButton: true), result =>
    {
        if (result?.ResultCode == FailScreen.ResultCode.Skip)
        {
            AnalyticsHelper.TrackLevelCompleted(0, "");
            MoveToNextLevel();
            ReloadLevel(showTransition: true, SetSettingsButtonState);
        }
        else
        {
            AnalyticsHelper.ResetLevelTracking();
            ReloadLevel(showTransition: true, RunLevel);
        }
    });

    private static void MoveToNextLevel() => GameSaveData.Current.LevelIndex++;
}
