namespace Tidemark.Game;

/// <summary>Where a blueprint comes from.</summary>
public enum BlueprintSourceType
{
    None = 0,
    ResearchLab = 1,
    Museum = 2,
}
