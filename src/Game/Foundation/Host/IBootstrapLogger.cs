namespace Tidemark.Game;

/// <summary>Logs the steps of the start-up.</summary>
public interface IBootstrapLogger
{
    /// <summary>Whether the log ends together with the start-up.</summary>
    bool EnableAutostop { get; }

    bool IsRunning { get; }

    void Start();
    void Stop();
    void Log(string message);
}
