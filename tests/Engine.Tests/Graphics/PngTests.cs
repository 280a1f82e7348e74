/*
 * Sends a small picture through Png.Encode and Png.Decode and checks that damaged or shortened
 * files end in an InvalidDataException.
 */
namespace Tidemark.Engine.Tests.Graphics;

public sealed class PngTests
{
    /// <summary>
    /// The casts wrap around, so red goes from 222 to 3 at the seventh step, and neighbours differ
    /// in all four channels, alpha included.
    /// </summary>
    private static readonly Color32[] Pixels = [.. Enumerable.Range(0, 7 * 5).Select(i => new Color32((byte)(i * 37), (byte)(255 - i), (byte)(i * i), (byte)(i * 7)))];

    [Fact]
    public void APictureSurvivesTheWayIntoAFileAndBack()
    {
        var read = Png.Decode(Png.Encode(Pixels, 7, 5), out var width, out var height);
        Assert.Equal((7, 5), (width, height));
        Assert.Equal(Pixels, read);
    }

    [Theory]
    [InlineData(0, "not a PNG")]
    [InlineData(20, "damaged")]
    [InlineData(60, "damaged")]
    public void ADamagedFileIsToldApart(int place, string reason)
    {
        var file = Png.Encode(Pixels, 7, 5);
        // Flips a single bit. Byte 0 belongs to the signature of PNG, byte 20 to the height in its
        // header.
        file[place] ^= 0x10;
        var error = Assert.Throws<InvalidDataException>(() => Png.Decode(file, out _, out _));
        Assert.Contains(reason, error.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void AFileThatEndsEarlyIsToldApart() =>
        Assert.Throws<InvalidDataException>(() => Png.Decode(Png.Encode(Pixels, 7, 5).AsSpan(0, 50), out _, out _));
}
