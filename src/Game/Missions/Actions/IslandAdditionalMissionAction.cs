namespace Tidemark.Game;

/// <summary>Something small that happens beside.</summary>
public abstract class IslandAdditionalMissionAction : Component
{
    public abstract void Execute();

    /// <summary>What it will give is the player's already, before the mission counts as done.</summary>
    public virtual void Promise() { }
}
