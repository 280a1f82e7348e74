namespace Tidemark.Engine;

/// <summary>A widget that can be used without a pointer.</summary>
/// <param name="Place">The part of the screen that it covers, in pixels.</param>
/// <param name="IsGround">Whether it fills the screen behind the others, such as the shade that closes a popup by a touch beside it.</param>
/// <param name="List">The list that it may be scrolled out of.</param>
internal readonly record struct FocusSpot(Component Widget, Rect Place, bool IsGround, ScrollView? List);
