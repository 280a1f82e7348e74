namespace Tidemark.Game;

/// <summary>The place where the hero empties his sack, as far as there is room.</summary>
public sealed class AnimalSackReciever : BaseAnimalReceiver
{
    [Authored] private List<ResourceType> _resourceTypes = [];
    [Authored] private PipelineProcessingFactory _processing = null!;

    protected override bool HasRoom => _processing.CanBeFilled;

    protected override void Receive(PlayerCharacterAnimalThreat player)
    {
        foreach (var type in _resourceTypes)
        {
            if (!player.IsCharacterHoldingSackOfType(type) || !HasRoom)
                continue;
            var count = Math.Min(_processing.GetAvailablePlace(), player.GetCoughtAnimals.Count);
            for (var i = 0; i < count; i++)
                _processing.AddAnimal();
            FeedbacksLibrary.Instance?.PutAnimal.Play();
            player.GetCount(count);
        }
    }
}
