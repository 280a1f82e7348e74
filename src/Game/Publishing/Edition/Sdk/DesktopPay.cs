namespace Tidemark.Game.Edition;

/// <summary>On a desktop computer the publisher has no exit dialog, so the game shows its own.</summary>
public sealed class DesktopPay : IPayManager
{
    public bool IsSupportExit() => false;
    public void OpenExitGame() => Platform.ApplicationExit();
    public void OpenMoreGame() { }
}
