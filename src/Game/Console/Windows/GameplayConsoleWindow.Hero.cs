namespace Tidemark.Game;

// Changes the hero: his pet, his speed and his backpack.
public sealed partial class GameplayConsoleWindow
{
    private const float SlowestSpeed = 1;               // metres a second
    private const float HighestSpeed = 20;

    private EnumDropdown<CharacterPetType> _petType = null!;
    private EnumDropdown<BackpackType> _backpackType = null!;
    private FloatSlider _playerSpeed = null!;
    private ConsoleToggle _walkToggle = null!;

    /// <summary>The part of the hero that puts him on a pet; null without a loaded level.</summary>
    private static CharacterPetController? PetController => Location.Instance?.PlayerCharacter?.GetComponentInChildren<CharacterPetController>();

    internal static void Mount(CharacterPetType pet) => PetController?.PetType = CharacterPetSpawnPointId.Create(pet, 0);

    private void AddHero()
    {
        var pet = this.AddPropertyLayout("Pet");
        _petType = pet.AddEnumDropdown<CharacterPetType>();
        pet.AddButton("Apply").SetFixedWidth(ApplyWidth).AddClickHandler(_ => Mount(_petType.Value));
        _playerSpeed = this.AddFloatSliderProperty("Player Speed").SetMaxValue(HighestSpeed).SetMinValue(SlowestSpeed);
        _walkToggle = this.AddToggleProperty("Allow walking");
    }

    private void AddBackpack() => _backpackType = this.AddEnumDropdownProperty<BackpackType>("Backpack")
        .AddValueChangedHandler(static list => Save.PlayerCharacterBackpack = list.Value);

    private void RefreshHero()
    {
        var hero = Settings.GetPlayerCharacterDescriptor();
        _playerSpeed.Value = hero.PlayerSpeed;
        _walkToggle.Value = hero.AllowWalking;
        if (PetController is { } controller)
            _petType.Value = controller.PetType.Type;
    }

    private void ApplyHero()
    {
        Mount(_petType.Value);
        var hero = Settings.GetPlayerCharacterDescriptor();
        (hero.PlayerSpeed, hero.AllowWalking) = (_playerSpeed.Value, _walkToggle.Value);
    }
}
