using System.Security.Cryptography;

namespace Tidemark.Engine;

/// <summary>
/// Keeps things on the disk that were made from content, so that the next start need not make them again. Any thread may use it.
/// A file that is damaged or cannot be read counts as missing, and a disk that cannot be used only costs time.
/// </summary>
public sealed class BakeCache
{
    private const int ChecksumLength = 8;
    private const long UsualBytes = 512 << 20;
    private const string DraftEnd = ".draft";

    /// <summary>Bytes of the disk that stay free for the saves.</summary>
    private const long LeastFreeBytes = 300 << 20;

    private readonly string? _folder;
    private readonly Func<string, long> _freeBytes;
    private readonly long _mostBytes;
    private readonly Lock _tidying = new();
    private long _bytes;

    /// <param name="folder">The folder of the cache; without one nothing is kept.</param>
    /// <param name="freeBytes">Tells how much room the disk of a folder has. Tests replace it; else the system is asked.</param>
    /// <param name="mostBytes">When the cache is larger, the files that were not used for longest are removed.</param>
    public BakeCache(string? folder = null, Func<string, long>? freeBytes = null, long mostBytes = UsualBytes)
    {
        _freeBytes = freeBytes ?? (static place => new DriveInfo(place).AvailableFreeSpace);
        _mostBytes = mostBytes;
        if (folder is not null && Attempt(() => RemoveOldest(Directory.CreateDirectory(folder))))
            _folder = folder;
    }

    /// <summary>Whether the cache has a file under this key, even a damaged one. The file then counts as used.</summary>
    public bool Has(string key) => _folder is not null && File.Exists(PathOf(key)) && Attempt(() => NoteUse(PathOf(key)));

    /// <summary>The bytes under this key, or none.</summary>
    public byte[]? Read(string key) => TryRead(key, reader => reader.ReadBytes((int)reader.BaseStream.Length - ChecksumLength), out var payload) ? payload : null;

    /// <summary>The file under this key, to be read from its position on, or none. The file can still be read after the cache has removed it.</summary>
    public FileStream? Open(string key)
    {
        FileStream? kept = null;
        if (_folder is not null && File.Exists(PathOf(key)))
        {
            Attempt(() =>
            {
                var file = new FileStream(PathOf(key), FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
                kept = IsWhole(file) ? file : null;
                if (kept is null)
                    file.Dispose();
            });
        }
        if (kept is not null)
            Attempt(() => NoteUse(PathOf(key)));
        return kept;
    }

    public void Write(string key, byte[] payload) => Write(key, writer => writer.Write(payload));

    /// <summary>The thing under this key, or a new one, which is kept from now on.</summary>
    public T FindOrMake<T>(string key, Func<BinaryReader, T> read, Action<BinaryWriter, T> write, Func<T> make)
    {
        if (TryRead(key, read, out var kept))
            return kept;
        var made = make();
        Write(key, writer => write(writer, made));
        return made;
    }

    /// <summary>Reads straight from the disk: copies of a whole island in memory would make the garbage collector stop the game.</summary>
    private bool TryRead<T>(string key, Func<BinaryReader, T> read, out T kept)
    {
        var (isFound, found) = (false, default(T)!);
        using var file = Open(key);
        if (file is not null)
            Attempt(() => (found, isFound) = (read(new BinaryReader(file)), true));
        kept = found;
        return isFound;
    }

    public void Write(string key, Action<BinaryWriter> write)
    {
        if (_folder is null)
            return;
        Attempt(() =>
        {
            if (_freeBytes(_folder) < LeastFreeBytes)
                return;
            // Written under a name of its own first, as another program may read or write the same key just now.
            var draft = PathOf(key + "." + Path.GetRandomFileName() + DraftEnd);
            try
            {
                long length;
                using (var file = File.Create(draft))
                {
                    file.Position = ChecksumLength;
                    write(new BinaryWriter(file));
                    file.Position = ChecksumLength;
                    var checksum = Checksum(file);
                    file.Position = 0;
                    file.Write(checksum);
                    length = file.Length;
                }
                File.Move(draft, PathOf(key), overwrite: true);
                // Checked with each file, as one long evening can bring more than fits: with the shade of each new building a new map of the whole island is kept.
                if (Interlocked.Add(ref _bytes, length) > _mostBytes)
                    RemoveOldest(new DirectoryInfo(_folder));
            }
            finally
            {
                File.Delete(draft);
            }
        });
    }

    private string PathOf(string key) => Path.Combine(_folder!, key);

    /// <summary>Whether the file matches the checksum at its start. If so, it is then read from behind the checksum on.</summary>
    private static bool IsWhole(FileStream file)
    {
        Span<byte> checksum = stackalloc byte[ChecksumLength];
        if (file.ReadAtLeast(checksum, ChecksumLength, throwOnEndOfStream: false) < ChecksumLength || !Checksum(file).SequenceEqual(checksum))
            return false;
        file.Position = ChecksumLength;
        return true;
    }

    private static ReadOnlySpan<byte> Checksum(Stream rest) => SHA256.HashData(rest).AsSpan(0, ChecksumLength);

    /// <summary>Marks a file as used, at most once a day to spare the disk. Files that every start needs are the oldest, and would else go first.</summary>
    private static void NoteUse(string path)
    {
        var now = TimeProvider.System.GetUtcNow().UtcDateTime;
        if (File.GetLastWriteTimeUtc(path) < now.AddDays(-1))
            File.SetLastWriteTimeUtc(path, now);
    }

    /// <summary>If the cache is too large, removes the files that were not used for longest: every change of a model leaves its old file behind. Old drafts of killed runs go in any case.</summary>
    private void RemoveOldest(DirectoryInfo folder)
    {
        lock (_tidying)
        {
            // An eighth is left free, or the cache would have to be tidied up with every new file.
            var (kept, most) = (0L, _mostBytes - _mostBytes / 8);
            var anHourAgo = TimeProvider.System.GetUtcNow().UtcDateTime.AddHours(-1);
            foreach (var file in folder.GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
            {
                // Another program may tidy up at the same moment, and have removed the file.
                if (!file.Exists)
                    continue;
                var isDraft = file.Name.EndsWith(DraftEnd, StringComparison.Ordinal);
                if (isDraft ? file.LastWriteTimeUtc < anHourAgo : kept + file.Length > most)
                    file.Delete();
                else
                    kept += file.Length;
            }
            _bytes = kept;
        }
    }

    /// <returns>Whether the disk operation has succeeded.</returns>
    private static bool Attempt(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The cache of baked content cannot be used: {error.Message}");
            return false;
        }
    }
}
