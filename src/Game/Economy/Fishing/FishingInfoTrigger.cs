namespace Tidemark.Game;

/// <summary>Shows, over a fish near the hero, which level of fishing the player still needs to catch it.</summary>
public sealed class FishingInfoTrigger : BehaviourTrigger<FishResource>
{
    private ResourceCollector? _fisher;
    private FishResource? _speaker;                         // the fish over which the sign is shown

    protected override bool IsValid(FishResource target) => target.Level > GameSaveData.Current.FisherLevel;

    protected override void OnCreated() => _fisher = GetComponentInParent<ResourceCollector>(includeInactive: true);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ChooseSpeaker();
    }

    protected override void OnUpdate() => ChooseSpeaker();

    // The base method ignores fish that the fisher has learnt to catch meanwhile, so they are removed here.
    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        if (other.Body.GetComponent<FishResource>() is { } fish)
            Targets.Remove(fish);
    }

    /// <summary>The sign stays over one fish while that fish is near, so that the player can read it. A fish that swims up to a resting hero gets no sign.</summary>
    private void ChooseSpeaker()
    {
        if (_speaker is not null && Targets.Contains(_speaker))
            return;
        _speaker?.HideInfo();
        _speaker = Targets.Count > 0 && _fisher is not { StandingOnPlace: true } ? Targets[0] : null;
        _speaker?.ShowInfo();
    }
}
