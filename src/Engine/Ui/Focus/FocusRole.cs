namespace Tidemark.Engine;

public enum FocusRole
{
    None,

    /// <summary>The main widget, where the focus mostly begins.</summary>
    Main,

    /// <summary>A main button that is of no use yet, such as one that costs too much.</summary>
    Later,

    /// <summary>The button that leads back.</summary>
    Back,

    /// <summary>A widget behind which something new waits.</summary>
    News,

    /// <summary>A press would do nothing now.</summary>
    Idle,
}
