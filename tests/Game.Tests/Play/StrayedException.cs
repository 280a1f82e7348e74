namespace Tidemark.Game.Tests;

/// <summary>The player has left the island in the middle of his work: a gate or a lift has taken him in, or he fell.</summary>
internal sealed class StrayedException() : Exception("The player is not where his work is.");
