namespace Tidemark.Game;

/// <summary>Makes one kind of goods out of others.</summary>
public abstract class BaseProcessingFactory : Component
{
    [Authored] private Transform? _cameraTarget;

    public event Action? OnStartProcess;
    public event Action? OnFinishedProcess;

    public Transform CameraTarget => _cameraTarget ?? Transform;

    public virtual Transform ProductPlace => CameraTarget;

    /// <summary>Whether the factory has nothing to work on, and no product lies there to be taken.</summary>
    public abstract bool IsIdle { get; }

    public abstract IReadOnlyList<ResourceType> SourceResourceTypes { get; }

    public abstract ResourceType TargetResourceType { get; }

    /// <summary>Makes the products that would have been made while the player was away.</summary>
    /// <param name="useFinishEvent">Whether these products raise <see cref="OnFinishedProcess"/>.</param>
    public abstract void ProcessOfflineResources(bool useFinishEvent);

    /// <summary>How many raw goods the factory still has to use up. If it needs several kinds, the number is only rough.</summary>
    public abstract int GetResourceCount();

    public void InvokeStartProcess() => OnStartProcess?.Invoke();
    public void InvokeFinishedProcess() => OnFinishedProcess?.Invoke();

    /// <summary>Seconds for one batch of a product, and how much of each source that batch uses up.</summary>
    protected static float GetInterval(ResourceType product, out int fromCount)
    {
        var settings = GameSettings.Instance.GetResourceMineSettings(product) ?? throw new InvalidOperationException($"The settings do not say how fast {product} is made.");
        fromCount = settings.FromCount;
        return settings.ResourcesPerMinute > 0 ? 60 / settings.ResourcesPerMinute : float.PositiveInfinity;
    }
}
