namespace Tidemark.Engine;

/// <summary>A widget that can be used without a pointer.</summary>
/// <param name="Place">What it covers on the screen, in pixels.</param>
/// <param name="IsGround">Whether it fills the screen behind the others, as what closes a popup by a touch beside it does.</param>
internal readonly record struct FocusSpot(Component Widget, Rect Place, bool IsGround);
