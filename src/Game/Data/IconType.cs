namespace Tidemark.Game;

/// <summary>The signs that belong to no single resource.</summary>
public enum IconType
{
    None = 0,
    Blueprint = 1,
    ArtifactBlueprint = 2,
}
