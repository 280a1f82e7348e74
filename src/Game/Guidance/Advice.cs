namespace Tidemark.Game;

/// <summary>What the task card tells the player to do, besides the task itself.</summary>
public enum Advice
{
    /// <summary>Nothing: he fetches what it counts, or does what it names.</summary>
    None,

    /// <summary>His room is full of rubbish.</summary>
    Sweep,

    /// <summary>He has the coins.</summary>
    Buy,

    /// <summary>What he lacks does not fit into his backpack, and what he has is no help.</summary>
    MakeRoom,

    /// <summary>Nothing more fits in, but much of it is for the site.</summary>
    BringFirst,

    /// <summary>He has all that the site takes.</summary>
    BringIt,

    /// <summary>A monument takes nothing before its plan is whole.</summary>
    JoinPieces,
}
