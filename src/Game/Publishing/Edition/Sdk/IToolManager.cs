namespace Tidemark.Game.Edition;

/// <summary>Lets the device vibrate, and ends the game.</summary>
public interface IToolManager
{
    void ShockPhoneTime(long milliseconds);
    void ApplicationExit();

    /// <summary>Calls a function of the phone app in which the game runs. On a desktop computer it does nothing.</summary>
    void CallActivity(string function) { }
}
