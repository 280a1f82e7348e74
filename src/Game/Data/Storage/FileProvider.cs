namespace Tidemark.Game;

/// <summary>Stores a record in a file of the data folder. A new record is first written beside the old one, so that one of them is whole if the game ends meanwhile.</summary>
public class FileProvider<T> : DataProvider<T>, IBackgroundSaver where T : class, new()
{
    private const int Rehearsals = 4;
    private const float RehearsalPause = 0.4f;              // seconds

    private readonly FileStore _files = World.Current.Files;
    private readonly MainThreadContext _mainThread = World.Current.Tasks;
    private readonly StorageService _service = StorageService.Instance;
    private readonly IDataSerializer _serializer;
    private readonly string _backupPath;
    private readonly string _draftPath;
    private readonly List<string> _unreadable = [];

    private Task _writing = Task.CompletedTask;
    private byte[]? _written;
    private byte[]? _ofNewerGame;
    private bool _isStopped;

    public FileProvider(string path, IDataSerializer serializer)
    {
        Path = path;
        _serializer = serializer;
        _backupPath = PathBeside("bak");
        _draftPath = PathBeside("tmp");
    }

    /// <summary>Raised on the main thread when the record is safely in its file.</summary>
    public event Action? Saved;

    public string Path { get; }
    public bool IsSaving => !_writing.IsCompleted;
    public override bool Exists => _files.Exists(Path) || _files.Exists(_backupPath) || ReadDraft() is not null;
    protected override string Place => $"file '{Path}'";

    /// <summary>Reads the file, or else its draft or backup.</summary>
    public override void Load()
    {
        var failures = new List<Exception>();
        _unreadable.Clear();
        var record = TryRead(Path, failures) ?? ReadDraft() ?? TryRead(_backupPath, failures);
        if (record is null)
        {
            if (failures.Count > 0)
                _service.ReportLoss();
            throw failures switch
            {
                [] => new FileNotFoundException("File not found.", Path),
                [var single] => single,
                _ => new AggregateException(failures),
            };
        }
        if (failures.Count > 0)
            Log.Error($"'{Path}' could not be read, so its backup is used. The next save sets it aside.", failures[0]);
        Data = record;
    }

    public override void Save()
    {
        WaitForWriting();
        if (Pack() is not { } content)
            return;
        try
        {
            Write(content);
        }
        catch
        {
            _service.Report(this, isSaved: false);
            throw;
        }
        FinishSaving();
    }

    public void SaveInBackground()
    {
        if (IsSaving || Pack() is not { } content || _written is { } written && content.AsSpan().SequenceEqual(written))
            return;
        _writing = Task.Run(() =>
        {
            try
            {
                Write(content);
                _mainThread.Post(FinishSaving);
            }
            catch (Exception error)
            {
                Log.Error($"'{Path}' could not be written.", error);
                _mainThread.Post(() => _service.Report(this, isSaved: false));
            }
        });
    }

    public void WaitForWriting() => _writing.Wait();

    /// <summary>Serializes a record without storing it. Otherwise the first real save would hold up the game, as new code runs slowly.</summary>
    public async Task Rehearse()
    {
        for (var round = 0; round < Rehearsals; round++)
        {
            _ = Task.Run(() => _serializer.Serialize(new MemoryStream(), _files.Read(Path) is { } content ? Unpack(content)! : new T()));
            await _mainThread.Delay(RehearsalPause);
        }
    }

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

    protected virtual Stream ModifyLoadStream(Stream stream) => stream;

    protected virtual Stream ModifySaveStream(Stream stream) => stream;

    private void FinishSaving()
    {
        _service.Report(this, isSaved: true);
        Saved?.Invoke();
    }

    private string PathBeside(string kind) => System.IO.Path.ChangeExtension(Path, kind + System.IO.Path.GetExtension(Path));

    private T? TryRead(string path, List<Exception> failures)
    {
        try
        {
            if (_files.Read(path) is not { } content)
                return null;
            var record = Unpack(content) ?? throw new InvalidDataException($"'{path}' holds no record.");
            (record as IAfterLoadedHandler)?.OnAfterLoad();
            // Saving would drop values that only a newer version of the game knows, so a file with them is kept.
            _ofNewerGame = record is IVersionedRecord { IsOfNewerGame: true } && !Serialize(record).AsSpan().SequenceEqual(RecordSeal.Open(content).ToArray()) ? content : null;
            return record;
        }
        catch (Exception error)
        {
            _unreadable.Add(path);
            failures.Add(error);
            return null;
        }
    }

    /// <summary>If the game ended while it replaced the file, the new record is still in the draft.</summary>
    private T? ReadDraft()
    {
        if (_files.Exists(Path) || !_files.Exists(_draftPath))
            return null;
        var record = TryRead(_draftPath, []);
        _unreadable.Remove(_draftPath);
        return record;
    }

    private T? Unpack(byte[] content)
    {
        using var stream = ModifyLoadStream(RecordSeal.Open(content));
        return _serializer.Deserialize<T>(stream);
    }

    private byte[]? Pack()
    {
        if (_isStopped || Data is not { } record)
            return null;
        (record as IBeforeSaveHandler)?.OnBeforeSave();
        return Serialize(record);
    }

    private byte[] Serialize(T record)
    {
        var memory = new MemoryStream(_written?.Length ?? 0);
        var stream = ModifySaveStream(memory);
        _serializer.Serialize(stream, record);
        if (stream != memory)
            stream.Dispose();
        return memory.ToArray();
    }

    private void Write(byte[] content)
    {
        _files.Write(_draftPath, RecordSeal.Close(content));
        KeepAside();
        if (_files.Exists(Path))
            _files.Move(Path, _backupPath);
        _files.Move(_draftPath, Path);
        _written = content;
    }

    /// <summary>Sets the file of a newer game and broken files aside. Otherwise a broken file would replace the last good backup.</summary>
    private void KeepAside()
    {
        if (_ofNewerGame is { } whole)
            _files.Write(_files.FreeNameBeside(Path, "newer"), whole);
        _ofNewerGame = null;
        for (; _unreadable is [.., var last]; _unreadable.RemoveAt(_unreadable.Count - 1))
        {
            if (_files.Exists(last))
                _files.SetAside(last);
        }
    }
}
