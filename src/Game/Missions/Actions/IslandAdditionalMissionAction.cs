namespace Tidemark.Game;

/// <summary>Something extra that a mission brings, such as a chest.</summary>
public abstract class IslandAdditionalMissionAction : Component
{
    public abstract void Execute();

    /// <summary>Notes in the save what the action will give, so that no crash can take it from the player. Called only for actions at the end of a mission.</summary>
    public virtual void Promise() { }
}
