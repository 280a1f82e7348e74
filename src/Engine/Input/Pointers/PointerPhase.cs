namespace Tidemark.Engine;

public enum PointerPhase
{
    Moved,
    Pressed,
    Released,

    /// <summary>The pointer was taken away by the system or a lost window; that is no click.</summary>
    Canceled,

    /// <summary>The wheel was turned.</summary>
    Scrolled,
}
