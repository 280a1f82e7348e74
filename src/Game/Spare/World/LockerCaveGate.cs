namespace Tidemark.Game;

/// <summary>Marks a gate that keeps a zone closed until the hero has gone through it. The zone is opened by the <see cref="CaveGateUnlocker"/> beside it.</summary>
public sealed class LockerCaveGate : CommonGate;
