namespace Tidemark.Game;

/// <summary>What the task card tells the player to do, besides the task itself.</summary>
public enum Advice
{
    /// <summary>No advice: the player fetches what the task counts, or does what it names.</summary>
    None,

    /// <summary>Rubbish lies in the room that the player has to furnish.</summary>
    Sweep,

    /// <summary>The player has the coins for what he is to buy.</summary>
    Buy,

    /// <summary>The goods that the player lacks do not fit into his backpack, and he carries too few useful ones to bring them to the site first.</summary>
    MakeRoom,

    /// <summary>The backpack is full or nearly full, but much of what it holds is for the site.</summary>
    BringFirst,

    /// <summary>The player has all that the site takes.</summary>
    BringIt,

    /// <summary>A monument takes no goods before the player has joined the pieces of its plan.</summary>
    JoinPieces,
}
