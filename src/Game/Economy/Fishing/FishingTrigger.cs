namespace Tidemark.Game;

/// <summary>The area in which the hero catches fish from his boat.</summary>
public sealed class FishingTrigger : BaseFishingTrigger
{
    [Authored] private FishSet? _fishSet;                   // shows a fish that lies in the boat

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
