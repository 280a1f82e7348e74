namespace Tidemark.Game.Edition;

/// <summary>Leaves all dialogs to the game.</summary>
public sealed class DesktopPay : IPayManager
{
    public bool IsSupportExit() => false;
    public void OpenExitGame() => Platform.ApplicationExit();
    public void OpenMoreGame() { }
}
