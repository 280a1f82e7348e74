namespace Tidemark.Game;

/// <summary>Whether the list scrolls to each new message.</summary>
public enum AutoscrollMode
{
    Enabled = 0,

    /// <summary>Off until the button is pressed again. A touch of the list changes this into <see cref="DisabledByScroll"/>.</summary>
    DisabledByButton = 1,

    /// <summary>Off until the list is scrolled back to its end, or the button is pressed.</summary>
    DisabledByScroll = 2,
}
