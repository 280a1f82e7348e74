namespace Tidemark.Game;

/// <summary>A gate that something else keeps locked.</summary>
public sealed class LockerCaveGate : CommonGate;
