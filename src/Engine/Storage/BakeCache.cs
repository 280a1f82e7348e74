using System.Security.Cryptography;

namespace Tidemark.Engine;

/// <summary>Keeps on the disk what was made from content, so that the next start is faster. Any thread may use the cache.</summary>
public sealed class BakeCache
{
    private const int ChecksumLength = 8;
    private const long UsualBytes = 512 << 20;
    private const string DraftEnd = ".draft";

    /// <summary>If fewer bytes are free on the disk, they are left to the saves.</summary>
    private const long LeastFreeBytes = 300 << 20;

    private readonly string? _folder;
    private readonly Func<string, long> _freeBytes;
    private readonly long _mostBytes;
    private readonly Lock _tidying = new();
    private long _bytes;

    /// <param name="folder">Without a folder, nothing is kept.</param>
    /// <param name="freeBytes">For tests: the free bytes on the disk of a folder.</param>
    /// <param name="mostBytes">When the cache is larger, the files that were not used for longest are removed.</param>
    public BakeCache(string? folder = null, Func<string, long>? freeBytes = null, long mostBytes = UsualBytes)
    {
        _freeBytes = freeBytes ?? (static place => new DriveInfo(place).AvailableFreeSpace);
        _mostBytes = mostBytes;
        if (folder is not null && Attempt(() => RemoveOldest(Directory.CreateDirectory(folder))))
            _folder = folder;
    }

    /// <summary>Also true for a damaged file.</summary>
    public bool Has(string key) => _folder is not null && File.Exists(PathOf(key)) && Attempt(() => NoteUse(PathOf(key)));

    public byte[]? Read(string key) => TryRead(key, reader => reader.ReadBytes((int)reader.BaseStream.Length - ChecksumLength), out var payload) ? payload : null;

    /// <summary>The stream is ready to read what follows the checksum.</summary>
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
            // The file has a temporary name first, as another program may use the same key just now.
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
                // Checked after each file, since one long evening can fill the cache.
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

    /// <summary>Whether the file matches the checksum at its start.</summary>
    private static bool IsWhole(FileStream file)
    {
        Span<byte> checksum = stackalloc byte[ChecksumLength];
        if (file.ReadAtLeast(checksum, ChecksumLength, throwOnEndOfStream: false) < ChecksumLength || !Checksum(file).SequenceEqual(checksum))
            return false;
        file.Position = ChecksumLength;
        return true;
    }

    private static ReadOnlySpan<byte> Checksum(Stream rest) => SHA256.HashData(rest).AsSpan(0, ChecksumLength);

    /// <summary>Marks a file as used. Otherwise the files that every start needs would be the oldest, and be removed first.</summary>
    private static void NoteUse(string path)
    {
        var now = TimeProvider.System.GetUtcNow().UtcDateTime;
        if (File.GetLastWriteTimeUtc(path) < now.AddDays(-1))
            File.SetLastWriteTimeUtc(path, now);
    }

    /// <summary>Removes old drafts and, if the cache is too large, the files that were unused for longest.</summary>
    private void RemoveOldest(DirectoryInfo folder)
    {
        lock (_tidying)
        {
            // An eighth is left free, or the cache would have to be tidied up with every new file.
            var (kept, most) = (0L, _mostBytes - _mostBytes / 8);
            var anHourAgo = TimeProvider.System.GetUtcNow().UtcDateTime.AddHours(-1);
            foreach (var file in folder.GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
            {
                // Another program may have removed the file meanwhile.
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
