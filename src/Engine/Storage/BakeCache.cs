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
    public byte[]? Read(string key)
    {
        byte[]? payload = null;
        if (_folder is not null)
        {
            Attempt(() =>
            {
                var file = new FileInfo(PathOf(key));
                if (!file.Exists)
                    return;
                var bytes = File.ReadAllBytes(file.FullName);
                if (bytes.Length >= ChecksumLength && Checksum(bytes.AsSpan(ChecksumLength)).SequenceEqual(bytes.AsSpan(0, ChecksumLength)))
                    payload = bytes[ChecksumLength..];
            });
        }
        return payload;
    }

    public void Write(string key, byte[] payload) => Write(key, writer => writer.Write(payload));

    /// <summary>What was kept under the key, or a new one, which is kept from now on.</summary>
    public T FindOrMake<T>(string key, Func<BinaryReader, T> read, Action<BinaryWriter, T> write, Func<T> make)
    {
        if (Read(key) is { } kept)
            return read(new BinaryReader(new MemoryStream(kept)));
        var made = make();
        Write(key, writer => write(writer, made));
        return made;
    }

    /// <summary>Straight to the disk: copies of a whole island in memory would make the collector stop the game.</summary>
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
                var checksum = SHA256.HashData(file);
                file.Position = 0;
                file.Write(checksum, 0, ChecksumLength);
            }
            File.Move(draft, PathOf(key), overwrite: true);
        });
    }

    private string PathOf(string key) => Path.Combine(_folder!, key);

    private static ReadOnlySpan<byte> Checksum(ReadOnlySpan<byte> payload) => SHA256.HashData(payload).AsSpan(0, ChecksumLength);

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
