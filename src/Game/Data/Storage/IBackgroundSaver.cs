namespace Tidemark.Game;

/// <summary>A provider that can write while the game goes on.</summary>
public interface IBackgroundSaver
{
    /// <summary>Writes the record on another thread.</summary>
    void SaveInBackground();

    bool IsSaving { get; }

    /// <summary>From now on the record is not written any more.</summary>
    void StopSaving();
}
