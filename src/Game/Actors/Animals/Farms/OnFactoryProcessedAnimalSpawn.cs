using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets an animal out when the factory on the same object has finished a piece of work.</summary>
public sealed class OnFactoryProcessedAnimalSpawn : Component
{
    private const float FaceHeight = 1.6f;                  // metres

    [Authored] private AIAnimalType _animalToSpawn;
    [Authored] private Transform _finishPoint = null!;

    private BaseProcessingFactory? _factory;

    protected override void OnEnabled()
    {
        _factory = GetComponent<BaseProcessingFactory>();
        _factory?.OnFinishedProcess += LetOut;
    }

    protected override void OnDisabled() => _factory?.OnFinishedProcess -= LetOut;

    private void LetOut()
    {
        AIFarmAnimal.Create(_animalToSpawn, _finishPoint.Position, Quaternion.Identity, addCooldown: true).TryGrow(growResourceOnStart: false);
        Emoji.Create(EmojiType.Tss, _finishPoint.Position + FaceHeight * Vector3.UnitY);
    }
}
