namespace Tidemark.Engine;

/// <summary>A widget that can be used without a pointer.</summary>
/// <param name="Place">The part of the screen that the widget covers, in pixels.</param>
/// <param name="IsGround">Whether the widget counts as the ground behind the others, like the shade behind a popup.</param>
/// <param name="List">The scrolling list that holds the widget; null if there is none.</param>
internal readonly record struct FocusSpot(Component Widget, Rect Place, bool IsGround, ScrollView? List);
