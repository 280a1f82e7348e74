namespace Tidemark.Game.Edition;

/// <summary>Lets the gamepad vibrate, as a desktop computer cannot.</summary>
public sealed class DesktopTool : IToolManager
{
    public void ShockPhoneTime(long milliseconds) => World.Current.Platform.Window.Shake(milliseconds / 1000f);
    public void ApplicationExit() => World.Current.Platform.Window.Quit();
}
