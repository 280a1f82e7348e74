namespace Tidemark.Game;

/// <summary>A provider that can write while the game goes on.</summary>
public interface IBackgroundSaver
{
    /// <summary>Writes the record on another thread, unless it is still what was written last.</summary>
    void SaveInBackground();

    /// <summary>Whether that still goes on.</summary>
    bool IsSaving { get; }

    /// <summary>Ends all writing for this run, whoever asks.</summary>
    void StopSaving();
}
