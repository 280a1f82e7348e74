namespace Tidemark.Game.Edition;

/// <summary>A computer, of which only a gamepad vibrates.</summary>
public sealed class DesktopTool : IToolManager
{
    public void ShockPhoneTime(long milliseconds) => World.Current.Platform.Window.Shake(milliseconds / 1000f);
    public void ApplicationExit() => World.Current.Platform.Window.Quit();
}
