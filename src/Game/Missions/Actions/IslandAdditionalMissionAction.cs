namespace Tidemark.Game;

/// <summary>Something small that happens when a mission shows its place, or when the player has got its reward: for example, a chest drops.</summary>
public abstract class IslandAdditionalMissionAction : Component
{
    public abstract void Execute();

    /// <summary>Notes in the save what the action will give, before the mission counts as done: so no crash can take it from the player.</summary>
    public virtual void Promise() { }
}
