namespace Tidemark.Game;

/// <summary>A place in a zone where an animal lives.</summary>
public sealed class AnimalSpawnPoint : ZoneElement<AnimalSpawnPoint>
{
    [Authored] private List<AIAnimalType> _animalTypes = [];

    private bool _active;

    public override bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            if (value && _animalTypes.Count > 0)
                AIFarmAnimal.Create(_animalTypes.GetRandom(), Transform.Position, Transform.Rotation).ReturnedToFactory += OnAnimalReturned;
        }
    }

    private void OnAnimalReturned(TypedFactoryProduct<AIAnimalType> animal)
    {
        animal.ReturnedToFactory -= OnAnimalReturned;
        if (Zone is { } zone)
            GameSaveData.Current.AnimalUpdate.ClearActiveElement(zone.Id, Id);
    }
}
