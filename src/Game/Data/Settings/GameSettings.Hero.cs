using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private PlayerCharacterSettings _playerCharacterSettings = new();

    public float BoatExitDelay => _playerCharacterSettings.BoatExitDelay;
    public bool UseNewPlayerSkin => _playerCharacterSettings.UseNewPlayerSkin;
    public Sprite? PlayerIcon => UseNewPlayerSkin ? _playerCharacterSettings.PlayerIcon2 : _playerCharacterSettings.PlayerIcon;
    public Sprite? GirlIcon => _playerCharacterSettings.GirlIcon;

    /// <summary>The resources of which the hero loses a share when he is beaten in a cave.</summary>
    public IReadOnlyList<ResourceType> ResourceTypesToDropWithDeath => _playerCharacterSettings.ResourceTypesToDropWithDeath;

    public float ResourceTypesToDropWithDeathValue => _playerCharacterSettings.ResourceTypesToDropWithDeathValue;
    public bool AllowExtraLife => _playerCharacterSettings.AllowExtraLife;
    public int ExtraLifeOfferTimer => _playerCharacterSettings.ExtraLifeOfferTimer;

    public IReadOnlyList<WeaponDescriptor> GetWeaponDescriptors() => _playerCharacterSettings.WeaponDescriptors;
    public WeaponDescriptor? GetWeaponDescriptor(string id) => _playerCharacterSettings.WeaponDescriptors.Find(weapon => weapon.Id == id);

    /// <summary>The hero's own values. They may be lower while he carries an animal.</summary>
    public PlayerCharacterDescriptor GetPlayerCharacterDescriptor()
    {
        var hero = _playerCharacterSettings.PlayerCharacterDescriptor;
        return AllowHoldingAnimalsModifySpeed && GameSaveData.Instance is { IsHoldingAnimal: true } ? hero.GetReducedValues(HoldingAnimalSpeedReductionPercent) : hero;
    }

    public PlayerCharacterLevelBoost GetPlayerProgressBoost() => _playerCharacterSettings.PlayerProgressBoost;

    /// <summary>How much stronger the hero gets with his level.</summary>
    public sealed class PlayerCharacterLevelBoost
    {
        [Authored] private float _health = 1;
        [Authored] private float _damage = 1;
        [Authored] private float _healthPower = 1;
        [Authored] private float _damagePower = 1;

        public float HealthIncrement => CalculatePower(_health, _healthPower);
        public float DamageIncrement => CalculatePower(_damage, _damagePower);

        private static float CalculatePower(float value, float power) => MathF.Round(MathF.Pow((GameSaveData.Instance?.PlayerXPLevel ?? 1) - 1, power) * value);
    }

    private sealed class PlayerCharacterSettings
    {
        [field: Authored] public List<WeaponDescriptor> WeaponDescriptors { get; private set; } = [];
        [field: Authored] public PlayerCharacterDescriptor PlayerCharacterDescriptor { get; private set; } = new();
        [field: Authored] public PlayerCharacterLevelBoost PlayerProgressBoost { get; private set; } = new();
        [field: Authored] public float BoatExitDelay { get; private set; } = 1;
        [field: Authored] public bool UseNewPlayerSkin { get; private set; }
        [field: Authored, JsonIgnore] public Sprite? PlayerIcon { get; private set; }
        [field: Authored, JsonIgnore] public Sprite? PlayerIcon2 { get; private set; }
        [field: Authored, JsonIgnore] public Sprite? GirlIcon { get; private set; }
        [field: Authored] public List<ResourceType> ResourceTypesToDropWithDeath { get; private set; } = [];
        [field: Authored] public float ResourceTypesToDropWithDeathValue { get; private set; } = 0.1f;
        [field: Authored] public bool AllowExtraLife { get; private set; } = true;
        [field: Authored] public int ExtraLifeOfferTimer { get; private set; } = 5;                // seconds
    }
}
