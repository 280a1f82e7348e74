namespace Tidemark.Game;

/// <summary>Puts the hero on a pet. No level has pets yet, so only his speed changes.</summary>
public sealed class CharacterPetController : Component
{
    [Authored] private NavAgent _agent = null!;

    private CharacterPetSpawnPointId _petType = CharacterPetSpawnPointId.None;
    private bool _initialized;

    public bool IsOnPet => _petType.Type != CharacterPetType.None;

    public CharacterPetSpawnPointId PetType
    {
        get => _petType;
        set
        {
            if (_petType != value)
                Select(value);
        }
    }

    /// <summary>Mounts the pet that he had, once.</summary>
    public void Initialize()
    {
        if (_initialized)
            return;
        _initialized = true;
        Select(_petType);
    }

    public void Select(CharacterPetSpawnPointId pet)
    {
        _petType = pet;
        _agent.Speed = GameSettings.Instance.GetPetSpeed(pet.Type);
    }

    protected override void OnEnabled() => Initialize();
    protected override void OnDisabled() => _initialized = false;
}
