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

    private readonly string? _folder;

    /// <param name="folder">Without one nothing is kept.</param>
    public BakeCache(string? folder = null)
    {
        _folder = folder;
        if (folder is not null)
            Attempt(() => RemoveOldest(Directory.CreateDirectory(folder)));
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
            // Another program may read or write the same key just now.
            var draft = PathOf(key + "." + Path.GetRandomFileName());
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
        });
    }

    private string PathOf(string key) => Path.Combine(_folder!, key);

    private static ReadOnlySpan<byte> Checksum(Stream rest) => SHA256.HashData(rest).AsSpan(0, ChecksumLength);

    /// <summary>Every change of a model leaves its old file behind.</summary>
    private static void RemoveOldest(DirectoryInfo folder)
    {
        var total = 0L;
        foreach (var file in folder.GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
        {
            total += file.Length;
            if (total > MostBytes)
                file.Delete();
        }
    }

    private static void Attempt(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The cache of baked content cannot be used: {error.Message}");
        }
    }
}
