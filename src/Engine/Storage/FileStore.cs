namespace Tidemark.Engine;

/// <summary>The files of the player. Paths are relative to the data folder, and cannot leave it. Any thread may use the store.</summary>
public sealed class FileStore(Platform platform)
{
    private const int InUse = unchecked((int)0x80070020);       // the error of Windows for a file that another program uses
    private const int MostRetries = 20;
    private const int RetryPause = 25;                          // milliseconds

    private readonly Lock _writing = new();

    /// <summary>Raised with the file's path at each step of <see cref="Replace"/>, <see cref="Write"/> and <see cref="Move"/>, so that a test can let the step fail.</summary>
    public event Action<FileStep, string>? Stepping;

    public string DataFolder => platform.DataFolder;
    public string ContentFolder => platform.ContentFolder;

    /// <summary>The whole path of a file in the data folder.</summary>
    /// <exception cref="ArgumentException">The path leads out of the data folder.</exception>
    public string PathOf(string path)
    {
        var folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(DataFolder)) + Path.DirectorySeparatorChar;
        var whole = Path.GetFullPath(path, folder);
        if (!whole.StartsWith(folder, StringComparison.Ordinal) || whole.Length == folder.Length)
            throw new ArgumentException($"'{path}' is no file in the data folder.", nameof(path));
        return whole;
    }

    public bool Exists(string path) => File.Exists(PathOf(path));

    /// <summary>Null if there is no file.</summary>
    public byte[]? Read(string path)
    {
        var whole = PathOf(path);
        if (!File.Exists(whole))
            return null;
        byte[] content = [];
        WhenFree(() => content = File.ReadAllBytes(whole));
        return content;
    }

    /// <summary>Writes a file whole or not at all. After a crash, the old or the new one is there.</summary>
    /// <param name="isPrivate">Whether only this user may read the file.</param>
    public void Replace(string path, ReadOnlySpan<byte> content, bool isPrivate = false)
    {
        lock (_writing)
        {
            var fresh = path + ".new";
            WriteFile(path, fresh, content, isPrivate);
            try
            {
                PutInPlace(path, fresh, path);
            }
            catch
            {
                File.Delete(PathOf(fresh));
                throw;
            }
        }
    }

    /// <summary>A crash may leave half of the file. Use <see cref="Replace"/> for a file that must survive.</summary>
    public void Write(string path, ReadOnlySpan<byte> content)
    {
        lock (_writing)
            WriteFile(path, path, content, isPrivate: false);
    }

    /// <summary>Moves a file in one step. A file that has the new name already is replaced.</summary>
    public void Move(string from, string to)
    {
        lock (_writing)
            PutInPlace(to, from, to);
    }

    public void Delete(string path)
    {
        var whole = PathOf(path);
        if (File.Exists(whole))
            File.Delete(whole);
    }

    /// <summary>Renames a damaged file, so that a new one can take its place.</summary>
    /// <returns>The new path.</returns>
    public string SetAside(string path)
    {
        var aside = FreeNameBeside(path, "unreadable");
        WhenFree(() => File.Move(PathOf(path), PathOf(aside)));
        return aside;
    }

    /// <summary>An unused path beside the file, such as <c>save.unreadable.json</c>.</summary>
    public string FreeNameBeside(string path, string word)
    {
        for (var number = 1; ; number++)
        {
            var free = Path.ChangeExtension(path, $"{word}{(number == 1 ? "" : $"-{number}")}{Path.GetExtension(path)}");
            if (!Exists(free))
                return free;
        }
    }

    /// <param name="name">The path that listeners of <see cref="Stepping"/> are told.</param>
    private void WriteFile(string name, string path, ReadOnlySpan<byte> content, bool isPrivate)
    {
        var whole = PathOf(path);
        try
        {
            Stepping?.Invoke(FileStep.Write, name);
            Directory.CreateDirectory(Path.GetDirectoryName(whole)!);
            // An old file may have other rights, so it is not written over.
            File.Delete(whole);
            using var stream = Create(whole, isPrivate);
            stream.Write(content);
            Stepping?.Invoke(FileStep.Flush, name);
            // Without the flush, a power cut just after the renaming could leave an empty file.
            stream.Flush(flushToDisk: true);
        }
        catch
        {
            File.Delete(whole);
            throw;
        }
    }

    private void PutInPlace(string name, string from, string to)
    {
        WhenFree(() =>
        {
            Stepping?.Invoke(FileStep.Rename, name);
            File.Move(PathOf(from), PathOf(to), overwrite: true);
        });
        Stepping?.Invoke(FileStep.Finish, name);
    }

    /// <summary>On Windows, a virus scanner or a backup may lock a file, so this tries again for up to half a second.</summary>
    private static void WhenFree(Action act)
    {
        for (var retries = MostRetries; ; retries--)
        {
            try
            {
                act();
                return;
            }
            catch (Exception error) when (retries > 0 && (error.HResult == InUse || OperatingSystem.IsWindows() && error is UnauthorizedAccessException))
            {
#pragma warning disable RS0030 // At most half a second, and mostly not on the game's thread.
                Thread.Sleep(RetryPause);
#pragma warning restore RS0030
            }
        }
    }

    private static FileStream Create(string path, bool isPrivate)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        // On Windows nobody else can read the folders of a user anyway.
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
    }
}
