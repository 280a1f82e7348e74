namespace Tidemark.Game;

/// <summary>A place on the beach where the sea may leave a shell.</summary>
public sealed class ResourceSpawnPoint : ZoneElement<ResourceSpawnPoint>
{
    private const string Placement = "shell_spawn";

    private Resource? _resource;

    public event Action? ShellWasCollected;

    /// <summary>Whether a shell lies here.</summary>
    public override bool Active
    {
        get => _resource is not null;
        set
        {
            if (value == Active)
                return;
            if (value)
                Lay();
            else
                Forget()!.Destroy();
        }
    }

    protected override void OnEnableAgain() => ResourceSpawnPointManager.Instance?.UpdateElements(true);

    private void Lay()
    {
        if (Helpers.RandomElementByWeight(GameSettings.Instance.ShellSpawnChances, chance => chance.Chance) is not { } shell)
            return;
        _resource = Resource.Create(shell.Type, Transform.Position, 1, ResourceBehaviourType.Static | ResourceBehaviourType.DontDestroy, Placement);
        _resource.Collected += OnCollected;
    }

    private Resource? Forget()
    {
        var resource = _resource;
        resource?.Collected -= OnCollected;
        _resource = null;
        return resource;
    }

    private void OnCollected()
    {
        Forget();
        UseUp(GameSaveData.Current.ResourceSpawnPointUpdate);
        ShellWasCollected?.Invoke();
    }
}
