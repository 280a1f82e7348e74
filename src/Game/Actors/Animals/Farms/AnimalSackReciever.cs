namespace Tidemark.Game;

/// <summary>The place where the hero empties his sack, as far as there is room.</summary>
public sealed class AnimalSackReciever : BehaviourTrigger<PlayerCharacterAnimalThreat>
{
    [Authored] private List<ResourceType> _resourceTypes = [];
    [Authored] private PipelineProcessingFactory _processing = null!;

    protected override void OnBeginInteraction(PlayerCharacterAnimalThreat target)
    {
        foreach (var type in _resourceTypes)
        {
            if (!target.IsCharacterHoldingSackOfType(type) || !_processing.CanBeFilled)
                continue;
            var count = Math.Min(_processing.GetAvailablePlace(), target.GetCoughtAnimals.Count);
            for (var i = 0; i < count; i++)
                _processing.AddAnimal();
            FeedbacksLibrary.Instance?.PutAnimal.Play();
            target.GetCount(count);
        }
    }
}
