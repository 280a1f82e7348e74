namespace Tidemark.Game;

/// <summary>Leads from one hole to the next.</summary>
internal sealed class DigHoleMissionLogic
{
    private ResourceHole? _nearestHole;

    /// <summary>The hole that it pointed at is dug.</summary>
    public event Action? TargetHoleDug;

    /// <summary>The nearest hole that can be dug, which is watched from now on.</summary>
    public Transform? GetTargetHole()
    {
        Stop();
        _nearestHole = FindNearest();
        _nearestHole?.HoleEmitter.ResourceCollected += OnDug;
        return _nearestHole?.Transform;
    }

    public void Stop()
    {
        _nearestHole?.HoleEmitter.ResourceCollected -= OnDug;
        _nearestHole = null;
    }

    /// <summary>The nearest hole that can be dug.</summary>
    public static ResourceHole? FindNearest() => Nearest.Of(
        IslandMissionsSet.Instance?.Holes,
        static hole => hole is { Zone: null or { Active: true }, Active: true, SceneObject.IsActiveInHierarchy: true, HoleEmitter.Health: > 0 });

    private void OnDug(BaseResourceEmitter emitter)
    {
        Stop();
        TargetHoleDug?.Invoke();
    }
}
