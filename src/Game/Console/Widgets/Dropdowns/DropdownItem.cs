namespace Tidemark.Game;

/// <param name="Text">The text in the list.</param>
public sealed record DropdownItem<T>(T Value, string Text);
