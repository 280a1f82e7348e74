namespace Tidemark.Game;

/// <summary>Knows which parts of a building, or of a tree that comes with it, are seen when the building is finished.</summary>
public interface IBuildingStages
{
    /// <summary>False for a part that is seen only earlier, such as a half-built wall, or only later, such as the stump of the tree. True for all else.</summary>
    bool IsSeenWhenBuilt(SceneObject part);
}
