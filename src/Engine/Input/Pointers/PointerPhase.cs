namespace Tidemark.Engine;

public enum PointerPhase
{
    Moved,
    Pressed,
    Released,

    /// <summary>The touch was broken off, for example because the window lost the focus. That is no click.</summary>
    Canceled,

    /// <summary>The wheel was turned.</summary>
    Scrolled,
}
