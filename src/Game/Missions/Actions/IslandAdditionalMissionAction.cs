namespace Tidemark.Game;

/// <summary>Something small that happens beside.</summary>
public abstract class IslandAdditionalMissionAction : Component
{
    public abstract void Execute();
}
