namespace Tidemark.Engine;

public enum FocusRole
{
    None,

    /// <summary>The main widget. The focus begins here, unless it comes back to a widget where it was before.</summary>
    Main,

    /// <summary>A main button that is of no use yet, such as one that costs too much. On a page without a better one the focus begins here.</summary>
    Later,

    /// <summary>The button that leads back.</summary>
    Back,

    /// <summary>A widget behind which something new waits. In play the focus begins here.</summary>
    News,

    /// <summary>A press would do nothing now.</summary>
    Idle,
}
