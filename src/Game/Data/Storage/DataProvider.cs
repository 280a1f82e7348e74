namespace Tidemark.Game;

/// <summary>Keeps a record in memory. Derived classes store it.</summary>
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

    /// <summary>A broken record does not keep the game from starting: a new one takes its place.</summary>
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
