namespace Tidemark.Game;

/// <summary>Marks the princess in the prologue.</summary>
public sealed class IntroNPCPrincess : Component;
