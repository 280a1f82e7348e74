namespace Tidemark.Game;

/// <summary>Knows which parts of a building belong to its finished form.</summary>
public interface IBuildingStages
{
    /// <summary>False for a part that only an earlier stage shows; true for everything that is no part at all.</summary>
    bool IsSeenWhenBuilt(SceneObject part);
}
