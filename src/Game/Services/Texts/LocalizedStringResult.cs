using System.Globalization;

namespace Tidemark.Game;

/// <summary>A text from a provider.</summary>
/// <param name="Culture">The language of the text. It is not the wanted one if a translation is missing.</param>
public readonly record struct LocalizedStringResult(string Value, CultureInfo Culture);
