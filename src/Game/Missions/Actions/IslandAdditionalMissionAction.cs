namespace Tidemark.Game;

/// <summary>Something small that happens beside a mission.</summary>
public abstract class IslandAdditionalMissionAction : Component
{
    public abstract void Execute();

    /// <summary>Makes what the action will give the player's already, before the mission counts as done.</summary>
    public virtual void Promise() { }
}
