namespace Tidemark.Engine;

/// <summary>Text typed into a field, or a key struck there. A held key comes again and again.</summary>
/// <param name="Text">What was written; empty for a key.</param>
/// <param name="Key">The key that was struck; <see cref="Key.None"/> for text.</param>
public readonly record struct TextStroke(string Text, Key Key, bool HasShift, bool HasCtrl);
