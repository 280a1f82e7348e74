namespace Tidemark.Game.Edition;

/// <summary>Has no dialogs of its own, so the game shows them all.</summary>
public sealed class DesktopPay : IPayManager
{
    public bool IsSupportExit() => false;
    public void OpenExitGame() => Platform.ApplicationExit();
    public void OpenMoreGame() { }
}
