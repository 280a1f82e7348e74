namespace Tidemark.Game;

/// <summary>The reach of the fisher in the boat. Before him lies a fish of the kind that he last tried to catch, even if it got away.</summary>
public sealed class FishingTrigger : BaseFishingTrigger
{
    [Authored] private FishSet? _fishSet;

    protected override void OnBeginInteraction(FishResource target)
    {
        base.OnBeginInteraction(target);
        Animator?.DoCharacterAction(CharacterAction.Fishing);
        Animator?.DoCharacterAction(CharacterAction.StartFishing);
    }

    protected override void OnEndInteraction(FishResource target)
    {
        base.OnEndInteraction(target);
        _fishSet?.Select(target.ResourceType);
        Animator?.DoCharacterAction(CharacterAction.BoatSit);
    }
}
