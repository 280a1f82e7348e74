namespace Tidemark.Engine;

/// <summary>A widget that can be used without a pointer.</summary>
/// <param name="Place">What it covers on the screen, in pixels.</param>
/// <param name="IsGround">Whether it fills the screen behind the others, as what closes a popup by a touch beside it does.</param>
/// <param name="List">What it may be scrolled out of.</param>
internal readonly record struct FocusSpot(Component Widget, Rect Place, bool IsGround, ScrollView? List);
