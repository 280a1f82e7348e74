namespace Tidemark.Game;

/// <summary>Keeps the player's animals of one kind.</summary>
public abstract class BaseFarm : TypedInstanceBehaviour<AIAnimalType, BaseFarm>
{
    [Authored(IsMain = true)] private AIAnimalType _farmType;
    [Authored] private List<BaseProcessingFactory> _farmProcessings = [];
    [Authored] private BoxCollider _farmBounds = null!;

    private GameSaveData? _save;

    public override AIAnimalType Type => _farmType;

    /// <summary>Where the animals may go.</summary>
    public Bounds Bounds => _farmBounds.Bounds;

    /// <summary>Whether there is a use for a caught animal.</summary>
    public bool HasActiveFactory => _farmProcessings.Exists(static factory => factory.SceneObject.IsActiveInHierarchy);

    /// <summary>Whether the hero's mission lacks what the animals give.</summary>
    public bool IsNeeded => _farmProcessings.Exists(static factory => factory.SceneObject.IsActiveInHierarchy && Needs.Of(factory.TargetResourceType).Lacking > 0);

    /// <summary>How many animals there are already: on the farm, with the hero or in a factory.</summary>
    protected int Spawned { get; set; }

    protected static GameSaveData Save => GameSaveData.Current;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _save = Save;
        _save.AnimalCountUpdated += UpdateAnimalsCount;
        // Animals that are still in a factory must not walk about as well.
        foreach (var factory in _farmProcessings)
        {
            factory.ProcessOfflineResources(useFinishEvent: false);
            Spawned += factory.GetResourceCount();
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _save?.AnimalCountUpdated -= UpdateAnimalsCount;
    }

    /// <summary>Called when the player has bought an animal, also one for another farm.</summary>
    protected abstract void UpdateAnimalsCount(AIAnimalType type, int count);
}
