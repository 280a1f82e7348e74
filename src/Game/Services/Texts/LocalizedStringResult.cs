using System.Globalization;

namespace Tidemark.Game;

/// <summary>A text as a provider has it.</summary>
/// <param name="Culture">Its language, which differs from the wanted one where a translation is missing.</param>
public readonly record struct LocalizedStringResult(string Value, CultureInfo Culture);
