namespace Tidemark.Game;

/// <summary>What the player may be looking at or doing. A popup, a hint or a celebration may wait until some of these are over.</summary>
[Flags]
public enum Attention
{
    None = 0,

    /// <summary>A page or a dialog is open, or waves cover the screen while another level loads.</summary>
    Screen = 1 << 0,

    /// <summary>The camera does not follow the hero, such as while it shows a place.</summary>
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

    /// <summary>The hero fights, shoots, digs or stands on a building site.</summary>
    Deed = 1 << 8,

    /// <summary>The hero has stopped for something, such as to pay a site or to open a chest.</summary>
    Stop = 1 << 9,

    /// <summary>A button hovers over the island, and the player may be about to press it.</summary>
    Offer = 1 << 10,

    /// <summary>The hero is among the guests of a feast.</summary>
    Feast = 1 << 11,

    /// <summary>A small popup tells the player something that he has not had the time to read.</summary>
    Tip = 1 << 12,

    /// <summary>The hero stands at a place that opens in a moment, such as the market's counter.</summary>
    Visit = 1 << 13,

    /// <summary>Something is to be read.</summary>
    Words = Headline | Talk,

    /// <summary>The player does not see the island around the hero, and would miss a celebration there.</summary>
    Elsewhere = Screen | Camera,

    /// <summary>What the player watches while his hero may walk on.</summary>
    Show = Camera | Words | Reward,

    /// <summary>What the player is about to do or to read: the camera does not leave it to show something new.</summary>
    Concerns = Deed | Offer | Words | Tip | Visit,
}
