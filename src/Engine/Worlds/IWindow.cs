using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The window in which the world is seen. All places are in pixels from the lower left corner.</summary>
public interface IWindow
{
    event Action? Resized;

    Vector2 Size { get; }

    /// <summary>The part that no rounded corner or notch covers.</summary>
    Rect SafeArea { get; }

    /// <summary>How many pictures the window has shown. There may be more or fewer than ticks.</summary>
    long PictureCount { get; }

    string Clipboard { get; set; }

    void OpenLink(string address);

    /// <summary>Shakes the gamepad, if the player has one in his hands.</summary>
    /// <param name="seconds">A very short shake is also weaker.</param>
    void Shake(float seconds);

    /// <summary>Ends the run as if the player had closed the window.</summary>
    void Quit();
}
