using System.Security.Cryptography;

namespace Tidemark.Game;

/// <summary>
/// Adds a checksum to a record. One flipped bit may leave a file that can be read but has lost all experience; with the checksum it counts
/// as damaged. Files of earlier versions have none, and are accepted too.
/// </summary>
internal static class RecordSeal
{
    private const int ChecksumLength = 8;

    private static ReadOnlySpan<byte> Mark => "\0SEAL\0"u8;

    /// <summary>Adds the checksum to a record.</summary>
    public static byte[] Close(ReadOnlySpan<byte> record) => [.. record, .. Mark, .. Checksum(record)];

    /// <summary>Checks the content of a file and takes the record out of it.</summary>
    /// <exception cref="InvalidDataException">The record has changed since it was written.</exception>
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
