namespace Tidemark.Game.Edition;

/// <summary>The publisher's functions around the device.</summary>
public interface IToolManager
{
    void ShockPhoneTime(long milliseconds);
    void ApplicationExit();

    /// <summary>Calls a function of the app around the game, on devices that have one.</summary>
    void CallActivity(string function) { }
}
