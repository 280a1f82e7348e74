namespace Tidemark.Game;

/// <summary>What the task card tells the player to do, besides the task itself.</summary>
public enum Advice
{
    None,

    /// <summary>Rubbish lies in the room that the player has to furnish.</summary>
    Sweep,

    /// <summary>The player has the coins for what he is to buy.</summary>
    Buy,

    /// <summary>The backpack has too little room for what the player still lacks.</summary>
    MakeRoom,

    /// <summary>The player brings what he has before he gets the rest.</summary>
    BringFirst,

    /// <summary>The player has all that the site takes.</summary>
    BringIt,

    /// <summary>A monument takes no goods before the player has joined the pieces of its plan.</summary>
    JoinPieces,
}
