using Newtonsoft.Json;

namespace Tidemark.Game;

// The pet that the hero rides and the backpack that he wears.
public sealed partial class GameSaveData
{
    [JsonProperty] private CharacterPetType _playerCharacterPet = CharacterPetType.None;
    [JsonProperty] private bool _freePetWasGotten;
    [JsonProperty] private BackpackType _playerCharacterBackpack;
    [JsonProperty] private int _newPlayerBackpackGetSkinCount;

    public event Action<CharacterPetType>? PetChanged;
    public event Action? FreePetGotten;
    public event Action<BackpackType>? PlayerCharacterBackpackChanged;

    [JsonProperty("_firstPetWasGotten")] public bool FirstPetWasGotten { get; set; }

    /// <summary>How many backpacks the player took in older versions of the game. New ones are counted in <see cref="NewPlayerBackpackGetSkinCount"/>.</summary>
    [JsonProperty("_playerBackpackGetSkinCount")] public int PlayerBackpackGetSkinCount { get; set; }

    /// <summary>How many backpacks the player has taken. The property and its field are both saved on purpose: the save format has both keys.</summary>
    [JsonProperty]
    public int NewPlayerBackpackGetSkinCount { get => _newPlayerBackpackGetSkinCount; set => _newPlayerBackpackGetSkinCount = value; }

    public CharacterPetType PlayerCharacterPet
    {
        get => _playerCharacterPet;
        set
        {
            if (_playerCharacterPet == value)
                return;
            _playerCharacterPet = value;
            PetChanged?.Invoke(value);
        }
    }

    public bool FreePetWasGotten
    {
        get => _freePetWasGotten;
        set
        {
            if (_freePetWasGotten == value)
                return;
            if (value)
                FreePetGotten?.Invoke();
            _freePetWasGotten = value;
        }
    }

    public BackpackType PlayerCharacterBackpack
    {
        get => _playerCharacterBackpack;
        set
        {
            if (_playerCharacterBackpack == value)
                return;
            _playerCharacterBackpack = value;
            PlayerCharacterBackpackChanged?.Invoke(value);
        }
    }

    /// <summary>The pet that is offered after the present one.</summary>
    public CharacterPetType GetNextPet() => GetNext(Settings.CharacterPetOrder, _playerCharacterPet, CharacterPetType.None);

    /// <summary>The backpack that is offered after the present one.</summary>
    public BackpackType GetNextBackpack() => GetNext(Settings.BackpackOrder, _playerCharacterBackpack, BackpackType.Default);

    private static T GetNext<T>(IReadOnlyList<T> order, T current, T otherwise) => order.Count == 0 ? otherwise : order[(order.IndexOf(current) + 1) % order.Count];
}
