namespace Tidemark.Engine;

public enum FocusRole
{
    None,

    /// <summary>The focus begins here.</summary>
    Main,

    /// <summary>The button that leads back.</summary>
    Back,
}
