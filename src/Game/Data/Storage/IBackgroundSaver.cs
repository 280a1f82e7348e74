namespace Tidemark.Game;

/// <summary>A provider that can write while the game goes on.</summary>
public interface IBackgroundSaver
{
    /// <summary>Writes the record on another thread, unless it is the same as last time.</summary>
    void SaveInBackground();

    /// <summary>Whether the record is still being written.</summary>
    bool IsSaving { get; }

    /// <summary>Stops all writing until the game ends, whatever asks for it.</summary>
    void StopSaving();
}
