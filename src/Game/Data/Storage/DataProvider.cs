namespace Tidemark.Game;

/// <summary>The common part of all providers, wherever they store their record.</summary>
public abstract class DataProvider<T> : IDataProvider<T>, IDataProviderMutable<T> where T : class, new()
{
    public T? Data { get; set; }
    public bool HasData => Data is not null;
    public abstract bool Exists { get; }

    /// <summary>Where the record is stored, for the log.</summary>
    protected abstract string Place { get; }

    public abstract void Load();
    public abstract void Save();
    public abstract void Delete();
    public void Create() => Data = new T();
    public void Clear() => Data = null;

    /// <summary>Loads the record, or creates a new one. A broken record never keeps the game from starting.</summary>
    public void LoadOrCreate()
    {
        try
        {
            if (Exists)
            {
                Load();
                return;
            }
        }
        catch (Exception error)
        {
            Log.Error($"Failed to load {Place}. Create new instead.");
            Log.Error(error.Message, error);
        }
        Create();
    }
}
