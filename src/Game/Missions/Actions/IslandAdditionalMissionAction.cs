namespace Tidemark.Game;

/// <summary>Something that happens besides when the player sees the place of a mission, or has taken its reward: a chest drops, for example.</summary>
public abstract class IslandAdditionalMissionAction : Component
{
    public abstract void Execute();

    /// <summary>Notes in the save what the action will give, before the mission counts as done: so no crash can take it from the player.</summary>
    public virtual void Promise() { }
}
