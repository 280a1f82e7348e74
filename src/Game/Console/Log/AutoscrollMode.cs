namespace Tidemark.Game;

/// <summary>Whether the list shows each new message at once.</summary>
public enum AutoscrollMode
{
    Enabled = 0,

    /// <summary>Until the button is pressed again.</summary>
    DisabledByButton = 1,

    /// <summary>Until the list stands at its end again.</summary>
    DisabledByScroll = 2,
}
