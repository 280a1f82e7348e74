namespace Tidemark.Game.Tests;

/// <summary>The player has left the island in the middle of his work: a gate has taken him in, or he fell.</summary>
internal sealed class StrayedException() : Exception("The player is on no island.");
