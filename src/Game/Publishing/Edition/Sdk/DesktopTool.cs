namespace Tidemark.Game.Edition;

/// <summary>A computer, which does not vibrate.</summary>
public sealed class DesktopTool : IToolManager
{
    public void ShockPhoneTime(long milliseconds) { }
    public void ApplicationExit() => World.Current.Platform.Window.Quit();
}
