namespace Tidemark.Game;

/// <summary>The area in which a fisher catches fish, one at a time.</summary>
public abstract class BaseFishingTrigger : BaseTriggerView<FishResource>
{
    [Authored] private ResourceCollector _resourceCollector = null!;
    [Authored] private float _biteDistance = 3.5f;              // fish bite within this many metres of the fisher; from farther away they would escape before he has caught them

    private readonly List<Collider> _near = [];
    private bool _hasRefused;                                   // the player was told that he has no room

    protected CharacterAnimator? Animator => _resourceCollector.Animator;

    protected override void OnEnabled()
    {
        _near.Clear();
        _hasRefused = false;
        base.OnEnabled();
    }

    // A fisher who is free tries the fish around him again and again: one of them may have come near enough to bite.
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

    /// <summary>Whether the mission asks for the fish, or the fisher has room for it.</summary>
    private bool HasRoomFor(FishResource fish) => Needs.Of(fish.ResourceType).IsAskedFor || _resourceCollector.CountRoomFor(fish.ResourceType) > 0;
}
