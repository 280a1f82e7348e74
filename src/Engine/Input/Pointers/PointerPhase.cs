namespace Tidemark.Engine;

public enum PointerPhase
{
    Moved,
    Pressed,
    Released,

    /// <summary>The touch was broken off, so it is no click.</summary>
    Canceled,

    /// <summary>The wheel was turned.</summary>
    Scrolled,
}
