using System.Security.Cryptography;

namespace Tidemark.Engine;

/// <summary>
/// Keeps on the disk what was made from content, so that the next start need not make it again. Any thread may use it.
/// What is damaged or cannot be read counts as missing, and a disk that refuses only costs time.
/// </summary>
public sealed class BakeCache
{
    private const int ChecksumLength = 8;
    private const long MostBytes = 256 << 20;
    private const string DraftEnd = ".draft";

    /// <summary>The rest of the disk is for the saves.</summary>
    private const long LeastFreeBytes = 300 << 20;

    private readonly string? _folder;
    private readonly Func<string, long> _freeBytes;

    /// <param name="folder">Without one nothing is kept.</param>
    /// <param name="freeBytes">Tells how much room the disk of a folder has; the system unless a test answers.</param>
    public BakeCache(string? folder = null, Func<string, long>? freeBytes = null)
    {
        _freeBytes = freeBytes ?? (static place => new DriveInfo(place).AvailableFreeSpace);
        if (folder is not null && Attempt(() => RemoveOldest(Directory.CreateDirectory(folder))))
            _folder = folder;
    }

    /// <summary>What was kept under this key, or none.</summary>
    public byte[]? Read(string key) => TryRead(key, reader => reader.ReadBytes((int)reader.BaseStream.Length - ChecksumLength), out var payload) ? payload : null;

    public void Write(string key, byte[] payload) => Write(key, writer => writer.Write(payload));

    /// <summary>What was kept under the key, or a new one, which is kept from now on.</summary>
    public T FindOrMake<T>(string key, Func<BinaryReader, T> read, Action<BinaryWriter, T> write, Func<T> make)
    {
        if (TryRead(key, read, out var kept))
            return kept;
        var made = make();
        Write(key, writer => write(writer, made));
        return made;
    }

    /// <summary>Straight from the disk: copies of a whole island in memory would make the collector stop the game.</summary>
    private bool TryRead<T>(string key, Func<BinaryReader, T> read, out T kept)
    {
        var (isFound, found) = (false, default(T)!);
        if (_folder is not null && File.Exists(PathOf(key)))
        {
            Attempt(() =>
            {
                using var file = new FileStream(PathOf(key), FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
                Span<byte> checksum = stackalloc byte[ChecksumLength];
                if (file.ReadAtLeast(checksum, ChecksumLength, throwOnEndOfStream: false) < ChecksumLength || !Checksum(file).SequenceEqual(checksum))
                    return;
                file.Position = ChecksumLength;
                (found, isFound) = (read(new BinaryReader(file)), true);
            });
        }
        kept = found;
        return isFound;
    }

    private void Write(string key, Action<BinaryWriter> write)
    {
        if (_folder is null)
            return;
        Attempt(() =>
        {
            if (_freeBytes(_folder) < LeastFreeBytes)
                return;
            // Another program may read or write the same key just now.
            var draft = PathOf(key + "." + Path.GetRandomFileName() + DraftEnd);
            try
            {
                using (var file = File.Create(draft))
                {
                    file.Position = ChecksumLength;
                    write(new BinaryWriter(file));
                    file.Position = ChecksumLength;
                    var checksum = Checksum(file);
                    file.Position = 0;
                    file.Write(checksum);
                }
                File.Move(draft, PathOf(key), overwrite: true);
            }
            finally
            {
                File.Delete(draft);
            }
        });
    }

    private string PathOf(string key) => Path.Combine(_folder!, key);

    private static ReadOnlySpan<byte> Checksum(Stream rest) => SHA256.HashData(rest).AsSpan(0, ChecksumLength);

    /// <summary>Every change of a model leaves its old file behind, and a run that was killed a draft.</summary>
    private static void RemoveOldest(DirectoryInfo folder)
    {
        var (total, anHourAgo) = (0L, TimeProvider.System.GetUtcNow().UtcDateTime.AddHours(-1));
        foreach (var file in folder.GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
        {
            // Another program that starts just now tidies up too.
            if (!file.Exists)
                continue;
            total += file.Length;
            if (total > MostBytes || file.Name.EndsWith(DraftEnd, StringComparison.Ordinal) && file.LastWriteTimeUtc < anHourAgo)
                file.Delete();
        }
    }

    /// <returns>Whether the disk did as it was told.</returns>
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
