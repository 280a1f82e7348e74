namespace Tidemark.Game;

/// <summary>Icons that stand for no single resource.</summary>
public enum IconType
{
    None = 0,
    Blueprint = 1,
    ArtifactBlueprint = 2,
}
