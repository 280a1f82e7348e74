namespace Tidemark.Game;

/// <summary>Finds the hole to dig next.</summary>
internal static class DigHoleMissionLogic
{
    /// <summary>The nearest hole that can be dug.</summary>
    public static ResourceHole? FindNearest() => Nearest.Of(IslandMissionsSet.Instance?.Holes, IsReady);

    /// <summary>The nearest hole that can be dug. If the player is already on his way to a hole, another one must be much nearer to take its place.</summary>
    /// <param name="place">The parent of the holes that count. Without it all holes of the island count.</param>
    /// <param name="present">Where the player is going.</param>
    public static Transform? FindNext(Transform? place, Transform? present)
    {
        var holes = (place?.GetComponentsInChildren<ResourceHole>() ?? IslandMissionsSet.Instance?.Holes ?? []).Where(IsReady);
        return Nearest.OnFoot(holes.Select(static hole => (hole.Transform, 0f)), present);
    }

    private static bool IsReady(ResourceHole hole) => hole is { Zone: null or { Active: true }, Active: true, SceneObject.IsActiveInHierarchy: true, HoleEmitter.Health: > 0 };
}
