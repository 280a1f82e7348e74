namespace Tidemark.Engine;

/// <summary>Something typed into a field: text, or a key that edits it. A held key comes again and again.</summary>
/// <param name="Text">What was written; empty for a key.</param>
/// <param name="Key">The key that was struck; <see cref="Key.None"/> for text.</param>
public readonly record struct TextStroke(string Text, Key Key, bool HasShift, bool HasCtrl);
