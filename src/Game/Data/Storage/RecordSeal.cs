using System.Security.Cryptography;

namespace Tidemark.Game;

/// <summary>
/// A checksum behind a record. One flipped bit may leave a file that reads well and yet has lost all experience; with the seal it
/// counts as damaged. Files of earlier versions have none, and whatever reads records passes over it.
/// </summary>
internal static class RecordSeal
{
    private const int ChecksumLength = 8;

    private static ReadOnlySpan<byte> Mark => "\0SEAL\0"u8;

    /// <summary>The record as it is written.</summary>
    public static byte[] Close(ReadOnlySpan<byte> record) => [.. record, .. Mark, .. Checksum(record)];

    /// <summary>The record in the content of a file.</summary>
    /// <exception cref="InvalidDataException">It is not as it was written.</exception>
    public static MemoryStream Open(byte[] content)
    {
        var length = content.Length - Mark.Length - ChecksumLength;
        if (length < 0 || !content.AsSpan(length, Mark.Length).SequenceEqual(Mark))
            return new MemoryStream(content);
        if (!Checksum(content.AsSpan(0, length)).SequenceEqual(content.AsSpan(length + Mark.Length)))
            throw new InvalidDataException("The file is damaged: its checksum is another one.");
        return new MemoryStream(content, 0, length);
    }

    private static ReadOnlySpan<byte> Checksum(ReadOnlySpan<byte> record) => SHA256.HashData(record).AsSpan(0, ChecksumLength);
}
