namespace Tidemark.Game;

/// <summary>Shows over fish that are too clever for the fisher which level he needs.</summary>
public sealed class FishingInfoTrigger : BehaviourTrigger<FishResource>
{
    protected override bool IsValid(FishResource target) => target.Level > GameSaveData.Current.FisherLevel;
    protected override void OnBeginInteraction(FishResource target) => target.ShowInfo();
    protected override void OnEndInteraction(FishResource target) => target.HideInfo();

    protected override void OnDisabled()
    {
        Targets.ForEach(static fish => fish.HideInfo());
        base.OnDisabled();
    }

    // He may have learnt to catch it meanwhile.
    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        other.Body.GetComponent<FishResource>()?.HideInfo();
    }
}
