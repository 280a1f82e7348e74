using System.Buffers.Binary;
using System.IO.Compression;

namespace Tidemark.Engine;

/// <summary>Pictures as PNG files, with 8 bits a channel and transparency. In memory their rows run from the bottom up, as in textures.</summary>
public static class Png
{
    private const int HeaderSize = 13;
    private const int MostPixels = 1 << 26;
    private static readonly uint[] Checks = MakeChecks();
    private static ReadOnlySpan<byte> Signature => [137, 80, 78, 71, 13, 10, 26, 10];

    public static byte[] Encode(ReadOnlySpan<Color32> pixels, int width, int height)
    {
        if (width <= 0 || height <= 0 || pixels.Length != width * height)
            throw new ArgumentException($"{pixels.Length} pixels do not fill {width} by {height}.", nameof(pixels));
        using var file = new MemoryStream();
        file.Write(Signature);
        Span<byte> header = stackalloc byte[HeaderSize];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], height);
        (header[8], header[9]) = (8, 6);
        WriteChunk(file, "IHDR"u8, header);
        WriteChunk(file, "IDAT"u8, Pack(pixels, width, height));
        WriteChunk(file, "IEND"u8, []);
        return file.ToArray();
    }

    /// <summary>Reads a file with 8 bits a channel that is not interlaced: grey or colours, with or without an alpha channel, or a palette.</summary>
    /// <exception cref="InvalidDataException">The file is of another kind, or damaged.</exception>
    public static Color32[] Decode(ReadOnlySpan<byte> file, out int width, out int height)
    {
        if (!file.StartsWith(Signature))
            throw new InvalidDataException("This is not a PNG file.");
        (width, height) = (0, 0);
        var kind = -1;
        ReadOnlySpan<byte> palette = [], alphas = [];
        using var packed = new MemoryStream();
        for (file = file[Signature.Length..]; ;)
        {
            var length = file.Length >= 12 ? BinaryPrimitives.ReadInt32BigEndian(file) : -1;
            if (length < 0 || length > file.Length - 12)
                throw new InvalidDataException("The PNG file ends too early.");
            var name = file.Slice(4, 4);
            var data = file.Slice(8, length);
            if (BinaryPrimitives.ReadUInt32BigEndian(file[(8 + length)..]) != Check(file.Slice(4, 4 + length)))
                throw new InvalidDataException("The PNG file is damaged.");
            if (name.SequenceEqual("IHDR"u8))
                (width, height, kind) = ReadHeader(data);
            else if (name.SequenceEqual("PLTE"u8))
                palette = data;
            else if (name.SequenceEqual("tRNS"u8))
                alphas = data;
            else if (name.SequenceEqual("IDAT"u8))
                packed.Write(data);
            else if (name.SequenceEqual("IEND"u8))
                break;
            file = file[(12 + length)..];
        }
        if (kind < 0)
            throw new InvalidDataException("The PNG file has no header.");
        packed.Position = 0;
        return Unpack(packed, width, height, kind, palette, alphas);
    }

    private static (int Width, int Height, int Kind) ReadHeader(ReadOnlySpan<byte> data)
    {
        if (data.Length != HeaderSize)
            throw new InvalidDataException("The header of the PNG file is damaged.");
        var (width, height) = (BinaryPrimitives.ReadInt32BigEndian(data), BinaryPrimitives.ReadInt32BigEndian(data[4..]));
        if (width <= 0 || height <= 0 || (long)width * height > MostPixels)
            throw new InvalidDataException($"A picture of {width} by {height} pixels is not possible.");
        if (data[8] != 8 || data[9] is not (0 or 2 or 3 or 4 or 6) || data[12] != 0)
            throw new InvalidDataException("Only PNG files with 8 bits a channel and without interlacing can be read.");
        return (width, height, data[9]);
    }

    private static byte[] Pack(ReadOnlySpan<Color32> pixels, int width, int height)
    {
        using var packed = new MemoryStream();
        using (var stream = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
        {
            var row = new byte[1 + width * 4];
            // Differences to the pixel on the left pack far better than the colours themselves.
            row[0] = 1;
            for (var y = height - 1; y >= 0; y--)
            {
                var left = default(Color32);
                for (var x = 0; x < width; x++)
                {
                    var pixel = pixels[y * width + x];
                    var at = 1 + x * 4;
                    (row[at], row[at + 1]) = ((byte)(pixel.R - left.R), (byte)(pixel.G - left.G));
                    (row[at + 2], row[at + 3]) = ((byte)(pixel.B - left.B), (byte)(pixel.A - left.A));
                    left = pixel;
                }
                stream.Write(row);
            }
        }
        return packed.ToArray();
    }

    private static Color32[] Unpack(Stream packed, int width, int height, int kind, ReadOnlySpan<byte> palette, ReadOnlySpan<byte> alphas)
    {
        var channels = kind switch { 2 => 3, 4 => 2, 6 => 4, _ => 1 };
        var pixels = new Color32[width * height];
        byte[] row = new byte[width * channels], above = new byte[width * channels];
        using var stream = new ZLibStream(packed, CompressionMode.Decompress);
        for (var y = height - 1; y >= 0; y--)
        {
            var filter = stream.ReadByte();
            if (filter is < 0 or > 4 || stream.ReadAtLeast(row, row.Length, throwOnEndOfStream: false) < row.Length)
                throw new InvalidDataException("The pixels of the PNG file are damaged.");
            Restore(row, above, channels, filter);
            for (var x = 0; x < width; x++)
                pixels[y * width + x] = ReadPixel(row.AsSpan(x * channels, channels), kind, palette, alphas);
            (row, above) = (above, row);
        }
        return pixels;
    }

    /// <summary>Turns a row of differences to neighbouring pixels back into colours.</summary>
    private static void Restore(byte[] row, byte[] above, int channels, int filter)
    {
        for (var i = 0; i < row.Length; i++)
        {
            var left = i >= channels ? row[i - channels] : 0;
            var corner = i >= channels ? above[i - channels] : 0;
            row[i] += (byte)(filter switch
            {
                1 => left,
                2 => above[i],
                3 => (left + above[i]) / 2,
                4 => Nearest(left, above[i], corner),
                _ => 0,
            });
        }
    }

    private static int Nearest(int left, int above, int corner)
    {
        var guess = left + above - corner;
        var (toLeft, toAbove, toCorner) = (Math.Abs(guess - left), Math.Abs(guess - above), Math.Abs(guess - corner));
        return toLeft <= toAbove && toLeft <= toCorner ? left : toAbove <= toCorner ? above : corner;
    }

    private static Color32 ReadPixel(ReadOnlySpan<byte> data, int kind, ReadOnlySpan<byte> palette, ReadOnlySpan<byte> alphas)
    {
        if (kind != 3)
            return kind switch
            {
                2 => new Color32(data[0], data[1], data[2]),
                6 => new Color32(data[0], data[1], data[2], data[3]),
                4 => new Color32(data[0], data[0], data[0], data[1]),
                _ => new Color32(data[0], data[0], data[0]),
            };
        var entry = data[0] * 3;
        if (entry + 3 > palette.Length)
            throw new InvalidDataException("The PNG file uses a colour that it does not have.");
        return new Color32(palette[entry], palette[entry + 1], palette[entry + 2], data[0] < alphas.Length ? alphas[data[0]] : (byte)255);
    }

    private static void WriteChunk(MemoryStream file, ReadOnlySpan<byte> name, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        var start = (int)file.Position;
        file.Write(name);
        file.Write(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, Check(file.GetBuffer().AsSpan(start, (int)file.Position - start)));
        file.Write(number);
    }

    private static uint Check(ReadOnlySpan<byte> data)
    {
        var check = ~0u;
        foreach (var value in data)
            check = Checks[(byte)(check ^ value)] ^ check >> 8;
        return ~check;
    }

    private static uint[] MakeChecks()
    {
        var checks = new uint[256];
        for (var i = 0u; i < checks.Length; i++)
        {
            var value = i;
            for (var bit = 0; bit < 8; bit++)
                value = (value & 1) != 0 ? 0xEDB88320 ^ value >> 1 : value >> 1;
            checks[i] = value;
        }
        return checks;
    }
}
