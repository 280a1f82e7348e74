namespace Tidemark.Game.Edition;

/// <summary>The tools of a desktop computer: only a gamepad can vibrate.</summary>
public sealed class DesktopTool : IToolManager
{
    public void ShockPhoneTime(long milliseconds) => World.Current.Platform.Window.Shake(milliseconds / 1000f);
    public void ApplicationExit() => World.Current.Platform.Window.Quit();
}
