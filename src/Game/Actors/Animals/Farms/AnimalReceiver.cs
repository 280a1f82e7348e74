namespace Tidemark.Game;

/// <summary>The door through which the hero hands in the animal in his arms.</summary>
public sealed class AnimalReceiver : BaseAnimalReceiver
{
    [Authored] private ResourceStorage _resourceStorage = null!;
    [Authored] private List<ResourceType> _resourceTypes = [];
    [Authored] private ResourceProcessingFactory? _factory;         // plays an animation when an animal comes in

    private IFillable? _fillableFactory;

    protected override bool HasRoom => _fillableFactory is { CanBeFilled: true };

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _fillableFactory = GetComponentInParent<IFillable>();
    }

    protected override void Receive(PlayerCharacterAnimalThreat player)
    {
        foreach (var type in _resourceTypes)
        {
            if (!player.IsCharacterHoldingAnimalOfType(type) || !HasRoom || _resourceStorage.AddResource(type, 1) == 0)
                continue;
            player.SetDefaultState();
            FeedbacksLibrary.Instance?.PutAnimal.Play();
            _factory?.SetTrigger("InputResource");
            return;
        }
    }
}
