namespace Tidemark.Game;

/// <summary>Keeps one stored record: in memory, and in a file or the preferences.</summary>
public interface IDataProvider
{
    /// <summary>Whether a record is in memory.</summary>
    bool HasData { get; }

    /// <summary>Whether something is stored.</summary>
    bool Exists { get; }

    void Load();
    void Save();
    void Delete();
    void Create();
    void LoadOrCreate();
    void Clear();
}
