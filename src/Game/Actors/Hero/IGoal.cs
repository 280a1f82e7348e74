namespace Tidemark.Game;

/// <summary>Something to which the arrow may lead the hero.</summary>
public interface IGoal
{
    Transform Transform { get; }

    /// <summary>Whether the arrow leads there now.</summary>
    bool IsGoal => Visit.IsGoal(Transform);
}
