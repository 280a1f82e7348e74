using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    private const float Year = 365 * 24 * 60 * 60;      // seconds

    [Authored] private PetSettings _petSettings = new();

    /// <summary>Seconds that the hero can ride a pet.</summary>
    public float PetOfferTime => Around.HasAnySubscription ? Year : _petSettings.PetOfferTime;

    /// <summary>Seconds until a pet is offered again after a ride.</summary>
    public float PetCooldownTime => Around.HasAnySubscription ? 0 : _petSettings.PetCooldownTime;

    public bool UseFirstPetForFree => _petSettings.UseFirstPetForFree;
    public bool IsPetAtBattleZoneEnabled => _petSettings.IsPetAtBattleZoneEnabled;
    public bool IsPetAtHomeZoneEnabled => _petSettings.IsPetAtHomeZoneEnabled;

    /// <summary>Enemies within this many metres of the hero are counted. Nothing uses the count now.</summary>
    public float SlowdownPetNearEnemyRadius => _petSettings.SlowdownPetNearEnemyRadius;

    public IReadOnlyList<CharacterPetType> CharacterPetOrder => _petSettings.CharacterPetOrder;
    public bool CanSwitchActivePet => _petSettings.CanSwitchActivePet;

    public PetContentDescriptor? GetPetContentDescriptor(CharacterPetType type) => _petSettings.PetContentDescriptors.Find(pet => pet.Type == type);

    /// <summary>The hero's speed on a pet, or on foot without one.</summary>
    public float GetPetSpeed(CharacterPetType type)
    {
        if (type == CharacterPetType.None)
            return GetPlayerCharacterDescriptor().PlayerSpeed;
        var pet = Around.IsBattleZone ? null : _petSettings.PetDescriptors.Find(pet => pet.Type == type);
        return pet?.Speed ?? _petSettings.PetInCaveSpeed;
    }

    /// <summary>How a pet looks.</summary>
    public sealed class PetContentDescriptor
    {
        [Authored] private Sprite? _icon;
        [Authored] private Sprite? _iconOfferScreen;

        [field: Authored(IsMain = true)] public CharacterPetType Type { get; private set; }
        public Sprite? Icon => _icon ??= World.Current.Content.Find<Sprite>(Type.ToString());
        public Sprite? IconOfferScreen => _iconOfferScreen ?? Icon;
    }

    private sealed class PetDescriptor
    {
        [field: Authored] public CharacterPetType Type { get; private set; }
        [field: Authored] public float Speed { get; private set; } = 5;
    }

    private sealed class PetSettings
    {
        [field: Authored, JsonIgnore] public List<PetContentDescriptor> PetContentDescriptors { get; private set; } = [];
        [field: Authored] public float PetOfferTime { get; private set; } = 60;
        [field: Authored] public float PetCooldownTime { get; private set; } = 120;
        [field: Authored] public bool UseFirstPetForFree { get; private set; } = true;
        [field: Authored] public bool IsPetAtBattleZoneEnabled { get; private set; }
        [field: Authored] public bool IsPetAtHomeZoneEnabled { get; private set; }
        [field: Authored] public float SlowdownPetNearEnemyRadius { get; private set; }
        [field: Authored] public List<CharacterPetType> CharacterPetOrder { get; private set; } = [];
        [field: Authored] public bool CanSwitchActivePet { get; private set; } = true;
        [field: Authored] public List<PetDescriptor> PetDescriptors { get; private set; } = [];
        [field: Authored] public float PetInCaveSpeed { get; private set; } = 10;
    }
}
