namespace Tidemark.Game;

/// <summary>The place where the hero empties his sack, as far as there is room.</summary>
public sealed class AnimalSackReciever : BehaviourTrigger<PlayerCharacterAnimalThreat>
{
    private const float Interval = 0.2f;                    // seconds between two tries: he may catch one, or make room, while he stands here

    [Authored] private List<ResourceType> _resourceTypes = [];
    [Authored] private PipelineProcessingFactory _processing = null!;

    private Routine? _receiving;

    protected override void OnBeginInteraction(PlayerCharacterAnimalThreat target)
    {
        if (_receiving is not { IsRunning: true })
            _receiving = StartRoutine(Receive(target));
    }

    protected override void OnEndInteraction(PlayerCharacterAnimalThreat target)
    {
        if (Targets.Count == 0)
            _receiving?.Stop();
    }

    private IEnumerator<Wait> Receive(PlayerCharacterAnimalThreat player)
    {
        while (true)
        {
            TryReceive(player);
            yield return Wait.Seconds(Interval);
        }
    }

    private void TryReceive(PlayerCharacterAnimalThreat player)
    {
        foreach (var type in _resourceTypes)
        {
            if (!player.IsCharacterHoldingSackOfType(type) || !_processing.CanBeFilled)
                continue;
            var count = Math.Min(_processing.GetAvailablePlace(), player.GetCoughtAnimals.Count);
            for (var i = 0; i < count; i++)
                _processing.AddAnimal();
            FeedbacksLibrary.Instance?.PutAnimal.Play();
            player.GetCount(count);
        }
    }
}
