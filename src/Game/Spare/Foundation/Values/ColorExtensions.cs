namespace Tidemark.Game;

/// <summary>Changes colours and reads their properties. Hues are in degrees.</summary>
public static class ColorExtensions
{
    public static Color SetR(this Color color, float r) => color with { R = r };
    public static Color SetG(this Color color, float g) => color with { G = g };
    public static Color SetB(this Color color, float b) => color with { B = b };
    public static Color SetA(this Color color, float a) => color with { A = a };
    public static Color Set(this Color color, float r, float g, float b, float a) => new(r, g, b, a);

    /// <summary>A brighter colour, or a darker one if the shift is negative.</summary>
    public static Color Shift(this Color color, float shift) =>
        new((color.R + shift).Clamp01(), (color.G + shift).Clamp01(), (color.B + shift).Clamp01(), color.A);

    /// <summary>The colour as a hash sign and eight digits, with alpha last.</summary>
    public static string ToHex(this Color color) => color.ToBytes().ToHex();

    public static float GetBrightness(this Color color) => (Highest(color) + Lowest(color)) / 2;

    public static float GetSaturation(this Color color)
    {
        var (max, min) = (Highest(color), Lowest(color));
        if (IsNear(max, min))
            return 0;
        return (max - min) / (max + min <= 1 ? max + min : 2 - max - min);
    }

    public static float GetHue(this Color color)
    {
        var (r, g, b, _) = color;
        if (IsNear(r, g) && IsNear(g, b))
            return 0;
        var max = Highest(color);
        var span = max - Lowest(color);
        var hue = 60 * (IsNear(r, max) ? (g - b) / span : IsNear(g, max) ? (b - r) / span + 2 : (r - g) / span + 4);
        return hue < 0 ? hue + 360 : hue;
    }

    internal static Color32 ToBytes(this Color color)
    {
        return new Color32(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

        static byte ToByte(float channel) => (byte)MathF.Round(channel.Clamp01() * 255);
    }

    private static float Highest(Color color) => MathF.Max(color.R, MathF.Max(color.G, color.B));
    private static float Lowest(Color color) => MathF.Min(color.R, MathF.Min(color.G, color.B));
    private static bool IsNear(float a, float b) => MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
