namespace Tidemark.Game;

/// <summary>The parts of a flag that a player changes one by one.</summary>
[Flags]
public enum VavazovoFlagPartType : byte
{
    None = 0,
    Color = 1,
    Emblem = 2,
    EmblemColor = Emblem | Color,
    Pattern = 4,
    PatternColor = Pattern | Color,
}
