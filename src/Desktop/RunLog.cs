using System.Globalization;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Tidemark.Desktop;

/// <summary>Writes the game's log to a file, and its warnings and errors to the terminal too.</summary>
internal sealed class RunLog : IDisposable
{
    private const long MostBytes = 256 * 1024;

    private readonly Lock _lock = new();
    private readonly SafeFileHandle? _file;

    /// <param name="folder">The folder of the file; null for no file.</param>
    public RunLog(string? folder)
    {
        _file = folder is null ? null : TryOpen(folder);
        Log.Written += OnWritten;
    }

    public bool HasErrors { get; private set; }

    public void Dispose()
    {
        Log.Written -= OnWritten;
        lock (_lock)
            _file?.Dispose();
    }

    // A log that cannot be written must not keep anybody from playing.
    private static SafeFileHandle? TryOpen(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var path = Path.Combine(folder, "log.txt");
            var file = File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
            if (RandomAccess.GetLength(file) > MostBytes)
            {
                // The file is emptied, not replaced, since another program may be writing there.
                File.Copy(path, Path.Combine(folder, "log.old.txt"), overwrite: true);
                RandomAccess.SetLength(file, 0);
            }
            return file;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or NotSupportedException)
        {
            Tell($"Warning: there will be no log file: {error.Message}");
            return null;
        }
    }

    private static void Tell(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (IOException)
        {
            // The game goes on, even if nobody can read its messages.
        }
    }

    private void OnWritten(LogLevel level, string message, Exception? error)
    {
        lock (_lock)
        {
            HasErrors |= level == LogLevel.Error;
            if (level != LogLevel.Info)
                Tell($"{level}: {message}");
            if (_file is not { IsClosed: false })
                return;
            var entry = new StringBuilder();
            entry.AppendLine(CultureInfo.InvariantCulture, $"{TimeProvider.System.GetUtcNow():yyyy-MM-dd HH:mm:ss.fff} {level,-7} {HomePaths.Hide(message)}");
            if (error is not null)
                entry.AppendLine(HomePaths.Hide(error.ToString()));
            try
            {
                // The entry is written at the present end of the file, since another program may write there too.
                RandomAccess.Write(_file, Encoding.UTF8.GetBytes(entry.ToString()), RandomAccess.GetLength(_file));
            }
            catch (IOException)
            {
                // The disk may be full. The game goes on without this entry.
            }
        }
    }
}
