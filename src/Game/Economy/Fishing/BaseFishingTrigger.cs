namespace Tidemark.Game;

/// <summary>The reach of a fisher. It catches one fish at a time.</summary>
/// <remarks>A fish bites near the fisher and gets away only at the rim of his reach. So he also catches a fish that flees at once.</remarks>
public abstract class BaseFishingTrigger : BaseTriggerView<FishResource>
{
    [Authored] private ResourceCollector _resourceCollector = null!;
    [Authored] private float _biteDistance = 3.5f;              // metres

    private readonly List<Collider> _near = [];
    private bool _hasRefused;                                   // whether the player was told, since he left the shore, that his backpack is full

    protected CharacterAnimator? Animator => _resourceCollector.Animator;

    protected override void OnEnabled()
    {
        _near.Clear();
        _hasRefused = false;
        base.OnEnabled();
    }

    // Once a fish is caught, the fisher goes on with another one that is already near.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        foreach (var fish in Targets)
            fish.BeginFishing(_resourceCollector);
        for (var i = _near.Count - 1; i >= 0 && Targets.Count == 0; i--)
        {
            if (_near[i] is { IsDestroyed: false, IsActiveAndEnabled: true } fish)
                base.OnTriggerEnter(fish);
            else
                _near.RemoveAt(i);
        }
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Body.GetComponent<FishResource>() is { } fish)
        {
            _near.Add(other);
            if (!_hasRefused && CanCatch(fish) && !HasRoomFor(fish))
            {
                _hasRefused = true;
                UIInventoryButton.Instance?.HaveNoPlace(fish.ResourceType);
            }
        }
        base.OnTriggerEnter(other);
    }

    protected override void OnTriggerExit(Collider other)
    {
        _near.Remove(other);
        base.OnTriggerExit(other);
    }

    protected override bool IsValid(FishResource target) => base.IsValid(target) && CanCatch(target) && _resourceCollector.IsValidTarget(target.Resource)
        && (Targets.Contains(target) || HasRoomFor(target) && ((target.Transform.Position - Transform.Position) with { Y = 0 }).Length() < _biteDistance);

    protected override void OnBeginInteraction(FishResource target)
    {
        _resourceCollector.OnBeginInteraction(target.Resource);
        target.BeginFishing(_resourceCollector);
    }

    protected override void OnEndInteraction(FishResource target)
    {
        _resourceCollector.OnEndInteraction(target.Resource);
        target.EndFishing(_resourceCollector);
    }

    private static bool CanCatch(FishResource fish) => GameSaveData.Current is var save && save.GetLevel(UpgradeType.FishingRod) > 0 && save.FisherLevel >= fish.Level;

    /// <summary>Whether the backpack has room for the fish. A swimmer cannot avoid fish, so they never fill the places that his mission needs. Fish that the mission asks for always fit in.</summary>
    private bool HasRoomFor(FishResource fish) => Needs.Of(fish.ResourceType).IsAskedFor || _resourceCollector.CountRoomFor(fish.ResourceType) > 0;
}
