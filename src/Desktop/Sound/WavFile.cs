using System.Buffers.Binary;

namespace Tidemark.Desktop.Sound;

/// <summary>Writes samples into an audio file with one channel and 16 bits.</summary>
internal static class WavFile
{
    private const int HeaderSize = 44;

    public static void Write(string path, ReadOnlySpan<float> samples)
    {
        var file = new byte[HeaderSize + samples.Length * sizeof(short)];
        var header = file.AsSpan();
        "RIFF"u8.CopyTo(header);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], file.Length - 8);
        "WAVEfmt "u8.CopyTo(header[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(header[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(header[22..], 1);
        BinaryPrimitives.WriteInt32LittleEndian(header[24..], VoiceMixer.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(header[28..], VoiceMixer.Rate * sizeof(short));
        BinaryPrimitives.WriteInt16LittleEndian(header[32..], sizeof(short));
        BinaryPrimitives.WriteInt16LittleEndian(header[34..], 16);
        "data"u8.CopyTo(header[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[40..], file.Length - HeaderSize);
        for (var i = 0; i < samples.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(header[(HeaderSize + i * sizeof(short))..], (short)(Math.Clamp(samples[i], -1, 1) * short.MaxValue));
        File.WriteAllBytes(path, file);
    }
}
