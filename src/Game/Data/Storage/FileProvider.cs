namespace Tidemark.Game;

/// <summary>
/// Keeps a record in a file of the data folder. Whatever happens while it is written, a whole record is there afterwards: the
/// new one is written beside the old one, which is copied to a backup before the new one takes its place.
/// </summary>
public class FileProvider<T> : DataProvider<T>, IBackgroundSaver where T : class, new()
{
    private const int Rehearsals = 4;

    private readonly FileStore _files = World.Current.Files;
    private readonly MainThreadContext _mainThread = World.Current.Tasks;
    private readonly IDataSerializer _serializer;
    private readonly string _backupPath;
    private readonly string _draftPath;
    private readonly string _unreadablePath;

    private Task _writing = Task.CompletedTask;
    private byte[]? _written;
    private bool _isFileUnreadable;
    private bool _isStopped;

    public FileProvider(string path, IDataSerializer serializer)
    {
        Path = path;
        _serializer = serializer;
        _backupPath = PathBeside("bak");
        _draftPath = PathBeside("tmp");
        _unreadablePath = PathBeside("unreadable");
    }

    /// <summary>The record is safely in its file. Always raised on the main thread.</summary>
    public event Action? Saved;

    public string Path { get; }
    public override bool Exists => _files.Exists(Path) || _files.Exists(_backupPath);
    protected override string Place => $"file '{Path}'";

    /// <summary>Takes the file, or else its backup.</summary>
    /// <exception cref="FileNotFoundException">There is neither.</exception>
    /// <exception cref="AggregateException">Neither can be read.</exception>
    public override void Load()
    {
        var failures = new List<Exception>();
        var record = TryRead(Path, failures);
        _isFileUnreadable = failures.Count > 0;
        record ??= TryRead(_backupPath, failures);
        if (record is null)
        {
            throw failures switch
            {
                [] => new FileNotFoundException("File not found.", Path),
                [var single] => single,
                _ => new AggregateException(failures),
            };
        }
        if (failures.Count > 0)
            Log.Error($"'{Path}' could not be read, so its backup is used. The next save keeps it as '{_unreadablePath}'.", failures[0]);
        Data = record;
    }

    public override void Save()
    {
        WaitForWriting();
        if (Pack() is not { } content)
            return;
        Write(content);
        Saved?.Invoke();
    }

    public void SaveInBackground()
    {
        if (!_writing.IsCompleted || Pack() is not { } content || _written is { } written && content.AsSpan().SequenceEqual(written))
            return;
        _writing = Task.Run(() =>
        {
            try
            {
                Write(content);
                _mainThread.Post(() => Saved?.Invoke());
            }
            catch (Exception error)
            {
                Log.Error($"'{Path}' could not be written.", error);
            }
        });
    }

    /// <summary>Returns when the disk has what <see cref="SaveInBackground"/> gave it.</summary>
    public void WaitForWriting() => _writing.Wait();

    /// <summary>
    /// Writes a record of its own to nowhere, aside from the game. The runtime makes code fast only after some use, and the first
    /// real save shall not be felt.
    /// </summary>
    public void Rehearse() => Task.Run(async () =>
    {
        for (var round = 0; round < Rehearsals; round++)
        {
            _serializer.Serialize(new MemoryStream(), _files.Read(Path) is { } content ? Unpack(content)! : new T());
#pragma warning disable RS0030 // Nothing in the game waits for it.
            await Task.Delay(TimeSpan.FromMilliseconds(400)).ConfigureAwait(false);
#pragma warning restore RS0030
        }
    });

    public void StopSaving()
    {
        _isStopped = true;
        WaitForWriting();
    }

    public override void Delete()
    {
        WaitForWriting();
        _files.Delete(Path);
        _files.Delete(_backupPath);
        _files.Delete(_draftPath);
        _written = null;
    }

    /// <summary>Lets a derived provider unpack what it reads.</summary>
    protected virtual Stream ModifyLoadStream(Stream stream) => stream;

    /// <summary>Lets a derived provider pack what it writes. The given stream must stay open.</summary>
    protected virtual Stream ModifySaveStream(Stream stream) => stream;

    private string PathBeside(string kind) => System.IO.Path.ChangeExtension(Path, kind + System.IO.Path.GetExtension(Path));

    /// <summary>The record in a file, brought up to date; none without a file or with a failure.</summary>
    private T? TryRead(string path, List<Exception> failures)
    {
        try
        {
            if (_files.Read(path) is not { } content)
                return null;
            var record = Unpack(content) ?? throw new InvalidDataException($"'{path}' holds no record.");
            (record as IAfterLoadedHandler)?.OnAfterLoad();
            return record;
        }
        catch (Exception error)
        {
            failures.Add(error);
            return null;
        }
    }

    private T? Unpack(byte[] content)
    {
        using var stream = ModifyLoadStream(new MemoryStream(content));
        return _serializer.Deserialize<T>(stream);
    }

    /// <summary>The bytes of the record as it is now; none when nothing is to be written.</summary>
    private byte[]? Pack()
    {
        if (_isStopped || Data is not { } record)
            return null;
        (record as IBeforeSaveHandler)?.OnBeforeSave();
        var memory = new MemoryStream(_written?.Length ?? 0);
        var stream = ModifySaveStream(memory);
        _serializer.Serialize(stream, record);
        if (stream != memory)
            stream.Dispose();
        return memory.ToArray();
    }

    private void Write(byte[] content)
    {
        _files.Write(_draftPath, content);
        // A file that made no sense must not push out the last good backup.
        if (_files.Read(Path) is { } previous)
            _files.Replace(_isFileUnreadable ? _unreadablePath : _backupPath, previous);
        _files.Move(_draftPath, Path);
        _isFileUnreadable = false;
        _written = content;
    }
}
