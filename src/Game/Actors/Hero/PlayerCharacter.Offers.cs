namespace Tidemark.Game;

// Pets and backpacks that the hero has for a while.
public sealed partial class PlayerCharacter
{
    private CharacterBackpackOfferController? _backpackOffers;
    private SubscriptionHandler? _subscriptions;

    public bool IsOnPet => _characterPetController.IsOnPet;

    public CharacterPetSpawnPointId GetCurrentPet() => _characterPetController.PetType;

    public void SelectPet(CharacterPetSpawnPointId pet)
    {
        CustomVfx.Create(CustomVfxType.FxFirePoof, Transform.Position);
        _characterPetController.PetType = pet;
    }

    public void GetBackpack(BackpackType type)
    {
        GameSaveData.Current.PlayerCharacterBackpack = type;
        UpdateBag();
    }

    private void JoinOffers()
    {
        _backpackOffers = CharacterBackpackOfferController.Instance;
        _backpackOffers?.Created += OnBackpackOfferCreated;
        _backpackOffers?.Expired += OnBackpackOfferExpired;
        _subscriptions = SubscriptionHandler.Instance;
        _subscriptions?.SubscriptionStateChanged += OnSubscriptionStateChanged;
    }

    private void LeaveOffers()
    {
        _backpackOffers?.Created -= OnBackpackOfferCreated;
        _backpackOffers?.Expired -= OnBackpackOfferExpired;
        _subscriptions?.SubscriptionStateChanged -= OnSubscriptionStateChanged;
    }

    private void OnBackpackOfferCreated(BackpackType type, float seconds) => GetBackpack(type);
    private void OnBackpackOfferExpired(BackpackType type) => GetBackpack(BackpackType.Default);

    private void OnSubscriptionStateChanged(SubscriptionHandler subscriptions, bool isActive)
    {
        UpdateBag();
        TryAutoEquipPet();
    }

    /// <summary>Gives the hero a pet to ride if the player has a subscription.</summary>
    private void TryAutoEquipPet()
    {
        if (_subscriptions is not { HasAnySubscription: true })
            return;
        var pet = CharacterPetOfferController.Instance?.Active.Keys.Select(offer => offer.Type).FirstOrDefault(CharacterPetType.None) ?? CharacterPetType.None;
        if (pet == CharacterPetType.None)
            pet = GameSettings.Instance.CharacterPetVipAutoEquip;
        if (pet != CharacterPetType.None)
            CharacterPetTrigger.GetPet(this, CharacterPetSpawnPointId.Create(pet, 0));
    }
}
