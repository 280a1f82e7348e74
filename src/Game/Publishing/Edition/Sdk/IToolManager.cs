namespace Tidemark.Game.Edition;

/// <summary>What the publisher does with the device.</summary>
public interface IToolManager
{
    void ShockPhoneTime(long milliseconds);
    void ApplicationExit();
}
