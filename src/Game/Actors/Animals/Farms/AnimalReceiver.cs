namespace Tidemark.Game;

/// <summary>The door through which the hero hands in the animal in his arms.</summary>
public sealed class AnimalReceiver : BehaviourTrigger<PlayerCharacterAnimalThreat>
{
    private const float Interval = 0.2f;                    // seconds between two tries: there may be no room yet

    [Authored] private ResourceStorage _resourceStorage = null!;
    [Authored] private List<ResourceType> _resourceTypes = [];
    [Authored] private ResourceProcessingFactory? _factory;         // shows that something has come in

    private Routine? _receiving;
    private IFillable? _fillableFactory;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _fillableFactory = GetComponentInParent<IFillable>();
    }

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
            if (TryReceive(player))
                _factory?.SetTrigger("InputResource");
            yield return Wait.Seconds(Interval);
        }
    }

    private bool TryReceive(PlayerCharacterAnimalThreat player)
    {
        foreach (var type in _resourceTypes)
        {
            if (!player.IsCharacterHoldingAnimalOfType(type) || _fillableFactory is not { CanBeFilled: true } || _resourceStorage.AddResource(type, 1) == 0)
                continue;
            player.SetDefaultState();
            FeedbacksLibrary.Instance?.PutAnimal.Play();
            return true;
        }
        return false;
    }
}
