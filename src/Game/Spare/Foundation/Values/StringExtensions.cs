using System.Globalization;

namespace Tidemark.Game;

public static class StringExtensions
{
    /// <summary>The path without its last part; empty if it has only one.</summary>
    public static string RemoveLastPathComponent(this string path) =>
        path.Length >= 2 && path.LastIndexOf('/', path.Length - 2) is var slash and > 0 ? path[..slash] : "";

    public static float ParseFloat(this string? text, float otherwise = 0) =>
        float.TryParse(text, CultureInfo.CurrentCulture, out var number) ? number : otherwise;
    public static int ParseInt(this string? text, int otherwise = 0) => int.TryParse(text, CultureInfo.CurrentCulture, out var number) ? number : otherwise;
    public static ushort ParseUShort(this string? text, ushort otherwise = 0) =>
        ushort.TryParse(text, CultureInfo.CurrentCulture, out var number) ? number : otherwise;

    public static string Reverse(this string text) => string.Create(text.Length, text, static (letters, source) =>
    {
        source.CopyTo(letters);
        letters.Reverse();
    });

    public static string? ToUpperFirst(this string? text) =>
        string.IsNullOrWhiteSpace(text) ? text : $"{char.ToUpper(text[0], CultureInfo.CurrentCulture)}{text.AsSpan(1)}";

    /// <summary>Puts the tags of a colour around the text.</summary>
    public static string ColorizeRich(this string text, Color color) => $"<color={color.ToHex()}>{text}</color>";

    /// <summary>Fills the places of a format, such as {0}, with coloured texts.</summary>
    public static string FormatColored(this string format, object? value, Color color) =>
        string.Format(CultureInfo.CurrentCulture, format, Colored(value, color));

    /// <inheritdoc cref="FormatColored(string, object?, Color)"/>
    public static string FormatColored(this string format, object? value1, Color color1, object? value2, Color color2) =>
        string.Format(CultureInfo.CurrentCulture, format, Colored(value1, color1), Colored(value2, color2));

    /// <inheritdoc cref="FormatColored(string, object?, Color)"/>
    public static string FormatColored(this string format, object? value1, Color color1, object? value2, Color color2, object? value3, Color color3) =>
        string.Format(CultureInfo.CurrentCulture, format, Colored(value1, color1), Colored(value2, color2), Colored(value3, color3));

    /// <inheritdoc cref="FormatColored(string, object?, Color)"/>
    public static string FormatColored(this string format, params (string Text, Color Color)[]? values) =>
        values is not { Length: > 0 } ? format : string.Format(CultureInfo.CurrentCulture, format, Array.ConvertAll(values, object (value) => value.Text.ColorizeRich(value.Color)));

    private static string Colored(object? value, Color color) => string.Format(CultureInfo.CurrentCulture, "{0}", value).ColorizeRich(color);
}
