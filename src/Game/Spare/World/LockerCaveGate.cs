namespace Tidemark.Game;

/// <summary>The gate of a cave that keeps a part of the island closed.</summary>
public sealed class LockerCaveGate : CommonGate;
