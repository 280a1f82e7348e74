using System.Security.Cryptography;

namespace Tidemark.Game;

/// <summary>Adds a checksum to a record. Without it a damaged file might still be read, but with wrong values.</summary>
internal static class RecordSeal
{
    private const int ChecksumLength = 8;

    private static ReadOnlySpan<byte> Mark => "\0SEAL\0"u8;

    public static byte[] Close(ReadOnlySpan<byte> record) => [.. record, .. Mark, .. Checksum(record)];

    public static MemoryStream Open(byte[] content)
    {
        var length = content.Length - Mark.Length - ChecksumLength;
        // Files of earlier versions have no checksum.
        if (length < 0 || !content.AsSpan(length, Mark.Length).SequenceEqual(Mark))
            return new MemoryStream(content);
        if (!Checksum(content.AsSpan(0, length)).SequenceEqual(content.AsSpan(length + Mark.Length)))
            throw new InvalidDataException("The file is damaged: its checksum is another one.");
        return new MemoryStream(content, 0, length);
    }

    private static ReadOnlySpan<byte> Checksum(ReadOnlySpan<byte> record) => SHA256.HashData(record).AsSpan(0, ChecksumLength);
}
