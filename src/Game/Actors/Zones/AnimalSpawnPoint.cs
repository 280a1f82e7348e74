namespace Tidemark.Game;

/// <summary>A place in a zone where an animal lives.</summary>
public sealed class AnimalSpawnPoint : SpawningZoneElement<AnimalSpawnPoint>
{
    [Authored] private List<AIAnimalType> _animalTypes = [];

    protected override void Spawn()
    {
        if (_animalTypes.Count > 0)
            AIFarmAnimal.Create(_animalTypes.GetRandom(), Transform.Position, Transform.Rotation).ReturnedToFactory += OnAnimalReturned;
    }

    private void OnAnimalReturned(TypedFactoryProduct<AIAnimalType> animal)
    {
        animal.ReturnedToFactory -= OnAnimalReturned;
        UseUp(GameSaveData.Current.AnimalUpdate);
    }
}
