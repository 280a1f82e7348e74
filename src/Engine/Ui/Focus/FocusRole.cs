namespace Tidemark.Engine;

public enum FocusRole
{
    None,

    /// <summary>The focus begins here.</summary>
    Main,

    /// <summary>The button that leads back.</summary>
    Back,

    /// <summary>Something new waits behind it. In play the focus begins here.</summary>
    News,

    /// <summary>A press would do nothing now.</summary>
    Idle,
}
