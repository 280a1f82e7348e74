namespace Tidemark.Game;

/// <summary>What keeps the player's eye. Whatever shows itself unasked names the values to which it gives way.</summary>
[Flags]
public enum Attention
{
    None = 0,

    /// <summary>A page or a dialog is open, on its way or still fading away, or the tide between two levels hides the island.</summary>
    Screen = 1 << 0,

    /// <summary>The camera does not follow the hero: it shows something, comes home from there, or is moved by a story.</summary>
    Camera = 1 << 1,

    /// <summary>A headline stands across the screen.</summary>
    Headline = 1 << 2,

    /// <summary>Somebody speaks.</summary>
    Talk = 1 << 3,

    /// <summary>The reward of a mission waits on its card.</summary>
    Reward = 1 << 4,

    /// <summary>Goods that were won still fly to the HUD.</summary>
    Flight = 1 << 5,

    /// <summary>A foe may come for the hero at any moment, or does already.</summary>
    Danger = 1 << 6,

    /// <summary>The hero fights.</summary>
    Fight = 1 << 7,

    /// <summary>The hero fights, shoots, pays or digs.</summary>
    Deed = 1 << 8,

    /// <summary>
    /// The hero has stopped for something: he pays a site, a chest opens, or the player looks into a page. A page that fades away
    /// does not count, as it may belong to the place from which the hero comes.
    /// </summary>
    Stop = 1 << 9,

    /// <summary>A button hovers over the island, and the player may be about to press it.</summary>
    Offer = 1 << 10,

    /// <summary>The hero is among the guests of a feast.</summary>
    Feast = 1 << 11,

    /// <summary>Something is to be read.</summary>
    Words = Headline | Talk,

    /// <summary>The island around the hero is not seen: a joy there would be missed.</summary>
    Elsewhere = Screen | Camera,

    /// <summary>What the player watches while his hero may walk on: no door, market or trader opens by itself before it is over.</summary>
    Show = Camera | Words | Reward,

    /// <summary>What the player has before him: the camera does not leave for what is merely new.</summary>
    Concerns = Deed | Offer | Words,
}
