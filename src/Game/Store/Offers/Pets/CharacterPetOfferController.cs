namespace Tidemark.Game;

/// <summary>Knows which pet the hero rides, and for how long.</summary>
public sealed class CharacterPetOfferController : BaseOfferController<CharacterPetOfferController, CharacterPetSpawnPointId>
{
    /// <summary>The latest <see cref="PetRoutine"/> of each pet.</summary>
    private readonly Dictionary<CharacterPetSpawnPointId, Routine> _pets = [];

    public override float Time => GameSettings.Instance.PetOfferTime;
    public override TimerIconType TimerIconType => TimerIconType.Pet;
    protected override float CooldownTime => GameSettings.Instance.PetCooldownTime;

    /// <summary>Whether the hero may ride a pet in this level.</summary>
    public bool IsAvailableForZone => Location.Instance is not { } level
        || !level.BossZone && (!level.BattleZone || GameSettings.Instance.IsPetAtBattleZoneEnabled) && (!level.Home || GameSettings.Instance.IsPetAtHomeZoneEnabled);

    /// <summary>The time of a ride stands still while the hero cannot use the pet.</summary>
    protected override bool IsOfUse => IsAvailableForZone && Location.Instance?.PlayerCharacter is not { FisherState: true };

    private static PlayerCharacter Hero => Location.Instance!.PlayerCharacter!;

    /// <summary>Puts the pet where it belongs: under the hero while he has it, otherwise at its place on the island.</summary>
    public void CreatePet(CharacterPetSpawnPointId type)
    {
        if (!IsAvailableForZone)
            return;
        // A routine from the level before would bring the pet back a second time.
        if (_pets.Remove(type, out var earlier))
            StopRoutine(earlier);
        _pets[type] = StartRoutine(PetRoutine(type));
    }

    /// <summary>Called when the hero arrives in a level. His pet comes along, if the level allows it.</summary>
    public void OnLevelLoaded()
    {
        if (!HasActive())
            return;
        var type = Active.Keys.First();
        if (CharacterPetSpawnPoint.GetInstance(type) is null)
            CreatePet(type);
        if (!GameSurroundings.Current.HasAnySubscription)
            CreateTimerIcon(type);
    }

    protected override Sprite? GetIcon(CharacterPetSpawnPointId type) => GameSettings.Instance.GetPetContentDescriptor(type.Type)?.Icon;

    private IEnumerator<Wait> PetRoutine(CharacterPetSpawnPointId type)
    {
        var place = CharacterPetSpawnPoint.GetInstance(type);
        place?.Clear();
        if (!Location.WasPlayerSpawned)
            yield return Location.WaitForSpawnPlayer;

        var isMounted = HasActive(type);
        if (isMounted)
        {
            Hero.SelectPet(type);
            // A subscriber's ride has no end. Another pet takes the free place, so that he can change to it.
            if (GameSurroundings.Current.HasAnySubscription && place.IsAlive() && place.PassOn())
                place = null;
            yield return Wait.Until(() => !HasActive(type));
            // If there is a hero, the routine must not wait for a single tick: he may mount the next pet in this very tick.
            if (!Location.WasPlayerSpawned)
                yield return Location.WaitForSpawnPlayer;
        }
        if (place.IsAlive())
        {
            if (place.IsPetAvailable)
                place.ReleasePet(this, isMounted);
        }
        else if (isMounted && Hero.IsOnPet)
        {
            Hero.SelectPet(CharacterPetSpawnPointId.None);
        }
    }
}
