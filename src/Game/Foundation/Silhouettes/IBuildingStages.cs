namespace Tidemark.Game;

/// <summary>Knows which parts of a building are seen when it is finished.</summary>
public interface IBuildingStages
{
    /// <summary>False for a part of another stage, such as a half-built wall.</summary>
    bool IsSeenWhenBuilt(SceneObject part);
}
