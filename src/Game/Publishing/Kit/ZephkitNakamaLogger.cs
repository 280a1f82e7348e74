using Tidemark.Game.Cloud;

namespace Tidemark.Game;

/// <summary>Sends log messages about the game server to the publisher's statistics.</summary>
/// <param name="level">The least important level that is reported.</param>
public sealed class ZephkitNakamaLogger(Cloud.LogLevel level) : ILogger
{
    public void Log(Cloud.LogLevel messageLevel, string message)
    {
        if (messageLevel <= level)
            Zephkit.Current.Analytics.TrackEvent("nakama_service", 0, 0, messageLevel.ToString(), message);
    }
}
