using System.Globalization;

namespace Tidemark.Engine;

/// <summary>The palette: colours that content files can give by name.</summary>
[ContentFile(ContentKind.Palette)]
public sealed class NamedColors
{
    [Authored(IsMain = true)] private Dictionary<string, Color> _colors = [];

    public IReadOnlyDictionary<string, Color> Colors => _colors;

    /// <summary>Finds a colour by its name, such as <c>sand</c>, or by name and opacity: <c>sand 0.5</c>.</summary>
    public Color? Find(string text)
    {
        var end = text.IndexOf(' ');
        if (!_colors.TryGetValue(end < 0 ? text : text[..end], out var color))
            return null;
        if (end < 0)
            return color;
        return float.TryParse(text.AsSpan(end), NumberStyles.Float, CultureInfo.InvariantCulture, out var alpha) && alpha is >= 0 and <= 1 ? color.WithAlpha(alpha) : null;
    }
}
