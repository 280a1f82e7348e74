using System.Globalization;

namespace Tidemark.Desktop;

/// <summary>Writes the log of this run to a file, and warnings and errors to the terminal too.</summary>
internal sealed class RunLog : IDisposable
{
    private const long MostBytes = 256 * 1024;

    private readonly Lock _lock = new();
    private readonly StreamWriter? _file;

    /// <param name="folder">Where the file goes; without one there is only the terminal.</param>
    public RunLog(string? folder)
    {
        _file = folder is null ? null : TryOpen(folder);
        Log.Written += OnWritten;
    }

    public bool HasErrors { get; private set; }

    public void Dispose()
    {
        Log.Written -= OnWritten;
        try
        {
            _file?.Dispose();
        }
        catch (IOException)
        {
            // What a full disk has refused so far it refuses once more.
        }
    }

    // A log that cannot be written must not keep anybody from playing.
    private static StreamWriter? TryOpen(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var path = Path.Combine(folder, "log.txt");
            if (File.Exists(path) && new FileInfo(path).Length > MostBytes)
                File.Move(path, Path.Combine(folder, "log.old.txt"), overwrite: true);
            return new StreamWriter(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"Warning: there will be no log file: {error.Message}");
            return null;
        }
    }

    private void OnWritten(LogLevel level, string message, Exception? error)
    {
        lock (_lock)
        {
            HasErrors |= level == LogLevel.Error;
            if (level != LogLevel.Info)
                Console.Error.WriteLine($"{level}: {message}");
            try
            {
                _file?.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{TimeProvider.System.GetUtcNow():yyyy-MM-dd HH:mm:ss.fff} {level,-7} {HomePaths.Hide(message)}"));
                if (error is not null)
                    _file?.WriteLine(HomePaths.Hide(error.ToString()));
            }
            catch (IOException)
            {
                // The disk is full. The terminal has the message.
            }
        }
    }
}
