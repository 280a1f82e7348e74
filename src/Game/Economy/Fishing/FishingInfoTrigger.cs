namespace Tidemark.Game;

/// <summary>Shows, over a fish near the hero, which level of fishing the player still needs to catch it.</summary>
public sealed class FishingInfoTrigger : BehaviourTrigger<FishResource>
{
    private FishResource? _speaker;                         // the fish over which the sign is shown

    protected override bool IsValid(FishResource target) => target.Level > GameSaveData.Current.FisherLevel;
    protected override void OnBeginInteraction(FishResource target) => ChooseSpeaker();
    protected override void OnEndInteraction(FishResource target) => ChooseSpeaker();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ChooseSpeaker();
    }

    // The base method ignores fish that the fisher has learnt to catch meanwhile, so they are removed here.
    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        if (other.Body.GetComponent<FishResource>() is { } fish && Targets.Remove(fish))
            ChooseSpeaker();
    }

    /// <summary>The sign stays over the same fish while that is near, so that the player can read it.</summary>
    private void ChooseSpeaker()
    {
        if (_speaker is not null && Targets.Contains(_speaker))
            return;
        _speaker?.HideInfo();
        _speaker = Targets.Count > 0 ? Targets[0] : null;
        _speaker?.ShowInfo();
    }
}
