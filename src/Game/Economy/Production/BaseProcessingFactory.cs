namespace Tidemark.Game;

/// <summary>Makes one kind of goods out of others.</summary>
public abstract class BaseProcessingFactory : Component
{
    [Authored] private Transform? _cameraTarget;

    public event Action? OnStartProcess;
    public event Action? OnFinishedProcess;

    public Transform CameraTarget => _cameraTarget ?? Transform;

    /// <summary>Where the player comes next: to bring what is needed, or to take what is made of it.</summary>
    public virtual Transform WorkPlace => CameraTarget;

    /// <summary>Whether it has nothing to work on, and nothing lies there to be taken.</summary>
    public abstract bool IsIdle { get; }

    public abstract IReadOnlyList<ResourceType> SourceResourceTypes { get; }

    /// <summary>What the player has to bring next; none while it works by itself, or while something lies there to be taken.</summary>
    public virtual ResourceType WantedSource => ResourceType.None;

    public abstract ResourceType TargetResourceType { get; }

    /// <summary>Whether the player has some of the goods that it uses up.</summary>
    public bool IsSourceCarried => CountCarriedSources() > 0;

    /// <summary>Whether the goods that the player brings still fit in.</summary>
    protected virtual bool TakesSource => true;

    /// <summary>Makes what could have been made while the player was away.</summary>
    /// <param name="useFinishEvent">Whether that raises <see cref="OnFinishedProcess"/>.</param>
    public abstract void ProcessOfflineResources(bool useFinishEvent);

    /// <summary>How many goods wait to be used up, or are being used up.</summary>
    public abstract int GetResourceCount();

    /// <summary>Whether the player can make room in a full backpack by bringing its goods here. With only a few of them he would soon stand here again.</summary>
    /// <param name="lacking">How much of its product the player still needs.</param>
    public bool MakesRoomFor(int lacking) =>
        CountCarriedSources() is var carried and > 0 && TakesSource && this is not IFillable { CanBeFilled: false } && GameSaveData.Current.Backpack.IsWorthTheWay(carried, lacking);

    public void InvokeStartProcess() => OnStartProcess?.Invoke();
    public void InvokeFinishedProcess() => OnFinishedProcess?.Invoke();

    /// <summary>How many of the goods that it uses up the player has, of all kinds together.</summary>
    public int CountCarriedSources()
    {
        var (sources, bag, count) = (SourceResourceTypes, GameSaveData.Current.Backpack, 0);
        for (var i = 0; i < sources.Count; i++)
            count += bag.GetResource(sources[i]);
        return count;
    }

    /// <summary>Seconds for one piece of a product.</summary>
    protected static float GetInterval(ResourceType product, out int fromCount)
    {
        var settings = GameSettings.Instance.GetResourceMineSettings(product) ?? throw new InvalidOperationException($"The settings do not say how fast {product} is made.");
        fromCount = settings.FromCount;
        return settings.ResourcesPerMinute > 0 ? 60 / settings.ResourcesPerMinute : float.PositiveInfinity;
    }
}
