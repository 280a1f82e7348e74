namespace Tidemark.Game;

/// <summary>Whether the list scrolls to each new message.</summary>
public enum AutoscrollMode
{
    Enabled = 0,
    DisabledByButton = 1,

    /// <summary>Off until the list is scrolled back to its end.</summary>
    DisabledByScroll = 2,
}
