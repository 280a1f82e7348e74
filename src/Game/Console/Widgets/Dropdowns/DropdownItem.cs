namespace Tidemark.Game;

/// <param name="Text">What the list shows.</param>
public sealed record DropdownItem<T>(T Value, string Text);
