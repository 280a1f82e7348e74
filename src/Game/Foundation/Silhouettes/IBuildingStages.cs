namespace Tidemark.Game;

/// <summary>Knows which parts of a building belong to its finished form.</summary>
public interface IBuildingStages
{
    /// <summary>False for a part that only an earlier stage shows. True for everything that belongs to no stage.</summary>
    bool IsSeenWhenBuilt(SceneObject part);
}
