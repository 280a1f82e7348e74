namespace Tidemark.Game.Edition;

/// <summary>A version of the game that the publisher offers.</summary>
/// <param name="Tips">What is new in this version; may be empty.</param>
public sealed record GameUpdate(string Version, string Tips, string Address, bool IsForced);
