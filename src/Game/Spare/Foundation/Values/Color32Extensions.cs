namespace Tidemark.Game;

/// <summary>As <see cref="ColorExtensions"/>, for colours in bytes.</summary>
public static class Color32Extensions
{
    public static Color32 SetR(this Color32 color, byte r) => color with { R = r };
    public static Color32 SetG(this Color32 color, byte g) => color with { G = g };
    public static Color32 SetB(this Color32 color, byte b) => color with { B = b };
    public static Color32 SetA(this Color32 color, byte a) => color with { A = a };
    public static Color32 Set(this Color32 color, byte r, byte g, byte b, byte a) => new(r, g, b, a);

    public static Color32 Shift(this Color32 color, byte shift)
    {
        return new Color32(Add(color.R), Add(color.G), Add(color.B), color.A);

        byte Add(byte channel) => (byte)Math.Min(channel + shift, 255);
    }

    public static string ToHex(this Color32 color) => $"#{color.R:X2}{color.G:X2}{color.B:X2}{color.A:X2}";

    /// <summary>Alpha in the highest byte, then red, green and blue.</summary>
    public static uint ToUInt(this Color32 color) => (uint)color.A << 24 | (uint)color.R << 16 | (uint)color.G << 8 | color.B;

    /// <summary>Reverses <see cref="ToUInt"/>.</summary>
    public static Color32 ToColor32(this uint bits) => new((byte)(bits >> 16), (byte)(bits >> 8), (byte)bits, (byte)(bits >> 24));

    public static float GetBrightness(this Color32 color) => ((Color)color).GetBrightness();
    public static float GetSaturation(this Color32 color) => ((Color)color).GetSaturation();
    public static float GetHue(this Color32 color) => ((Color)color).GetHue();
}
