using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place on the island where a pet waits for the hero, and to which it comes back.</summary>
public sealed class CharacterPetSpawnPoint : TypedInstanceBehaviour<CharacterPetSpawnPointId, CharacterPetSpawnPoint>
{
    [Authored(IsMain = true)] private CharacterPetType _type;
    [Authored] private int _id;                         // tells places with the same pet apart
    [Authored] private bool _cyclicSpawnPoint;          // shows the pet after the last one from here, in the order of the settings
    [Authored] private CaveTimer? _timer;
    [Authored] private Vector3 _offset;

    private CharacterPet? _characterPet;

    public override CharacterPetSpawnPointId Type => CharacterPetSpawnPointId.Create(_cyclicSpawnPoint ? GameSaveData.Current.GetNextPet() : _type, _id);

    public bool IsPetAvailable => CharacterPetController.IsAvailableForZone;

    /// <summary>Takes away the pet that stands here.</summary>
    public void Clear()
    {
        if (_characterPet.IsAlive())
            _characterPet.Destroy();
        _characterPet = null;
    }

    /// <summary>The pet comes back.</summary>
    /// <param name="controller">Knows how long it sleeps.</param>
    /// <param name="offerCreated">Whether the hero has ridden it until now.</param>
    public void ReleasePet(CharacterPetOfferController controller, bool offerCreated)
    {
        if (!IsPetAvailable)
            return;
        Clear();
        var cooldown = controller.GetActiveCooldown(Type);
        if (_cyclicSpawnPoint && offerCreated)
            GameSaveData.Current.PlayerCharacterPet = Type.Type;
        if (Type.Type != CharacterPetType.None)
            _characterPet = CharacterPet.Create(Type, Transform, _offset, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI), cooldown);
        _timer?.Initialize(cooldown, null);
        if (offerCreated)
            Location.Instance?.PlayerCharacter?.SelectPet(CharacterPetSpawnPointId.None);
    }

    protected override void OnCreated()
    {
        if (!IsPetAvailable)
            SceneObject.SetActive(false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartRoutine(CallPet());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    private IEnumerator<Wait> CallPet()
    {
        while (CellUnlockVfx.IsUnderway(Transform.Position))
            yield return Wait.Frame;
        CharacterPetOfferController.Instance?.CreatePet(Type);
    }
}
