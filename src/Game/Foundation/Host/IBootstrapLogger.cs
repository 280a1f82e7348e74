namespace Tidemark.Game;

/// <summary>Writes down the steps of the start-up.</summary>
public interface IBootstrapLogger
{
    /// <summary>Whether the end of the start-up stops it.</summary>
    bool EnableAutostop { get; }

    bool IsRunning { get; }

    void Start();
    void Stop();
    void Log(string message);
}
