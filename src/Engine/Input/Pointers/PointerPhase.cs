namespace Tidemark.Engine;

public enum PointerPhase
{
    Moved,
    Pressed,
    Released,

    /// <summary>Taken away by the system or a lost window; not a click.</summary>
    Canceled,

    /// <summary>The wheel was turned.</summary>
    Scrolled,
}
