namespace Tidemark.Game;

/// <summary>Marks the king of the octopuses in the prologue.</summary>
public sealed class IntroNPCOctopulus : Component;
