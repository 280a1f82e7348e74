namespace Tidemark.Game;

/// <summary>Keeps messages for the log page of the console, as long as some code holds a reference.</summary>
public sealed class LogRecordsCache
{
    private const int Capacity = 256;

    private readonly Queue<LogRecord> _records = new(Capacity);
    private readonly World _world = World.Current;
    private int _refCount;

    public static LogRecordsCache? Current => World.Current.State<Holder>().Cache;

    private static Holder Present => World.Current.State<Holder>();

    public bool TrySetAsCurrent()
    {
        if (Current is not null)
            return false;
        Present.Cache = this;
        return true;
    }

    public void IncReference()
    {
        if (_refCount++ == 0)
            Log.Written += OnWritten;
    }

    public void DecReference()
    {
        if (_refCount == 0 || --_refCount > 0)
            return;
        Log.Written -= OnWritten;
        Clear();
        if (Current == this)
            Present.Cache = null;
    }

    public void Clear() => _records.Clear();

    public bool TryDequeue(out LogRecord record) => _records.TryDequeue(out record);

    private void OnWritten(LogLevel level, string message, Exception? error)
    {
        var type = (level, error) switch
        {
            (LogLevel.Info, _) => LogType.Log,
            (LogLevel.Warning, _) => LogType.Warning,
            (_, null) => LogType.Error,
            _ => LogType.Exception,
        };
        var record = new LogRecord(type, _world.Clock.UtcNow.ToLocalTime(), message, error?.ToString() ?? "");
        if (!World.HasCurrent)
            _world.Tasks.Post(() => _records.Enqueue(record));
        else if (World.Current == _world)
            _records.Enqueue(record);
    }

    private sealed class Holder
    {
        public LogRecordsCache? Cache { get; set; }
    }
}
