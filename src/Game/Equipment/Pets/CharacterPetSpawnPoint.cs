using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place on the island where a pet waits for the hero.</summary>
public sealed class CharacterPetSpawnPoint : TypedInstanceBehaviour<CharacterPetSpawnPointId, CharacterPetSpawnPoint>
{
    private const float Near = 6;                       // metres; the next pet comes when the hero is at least this far from here
    private const float LookTime = 0.5f;                // seconds between two checks whether the hero has gone

    [Authored(IsMain = true)] private CharacterPetType _type;
    [Authored] private int _id;                         // tells places with the same pet apart
    [Authored] private bool _cyclicSpawnPoint;          // offers another pet each time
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

    /// <summary>Lets a pet wait for the hero at this place. If he still sits on the last one, he gets off.</summary>
    /// <param name="controller">Knows how long the pet still sleeps after a ride.</param>
    /// <param name="offerCreated">Whether the hero has ridden the pet until now.</param>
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

    /// <summary>Calls the next pet while the hero still rides the last one.</summary>
    /// <returns>False where the same pet always comes back.</returns>
    public bool PassOn()
    {
        if (!_cyclicSpawnPoint)
            return false;
        GameSaveData.Current.PlayerCharacterPet = Type.Type;
        StartRoutine(CallNext());
        return true;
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

    // The next pet comes when the hero has gone, or he would be asked at once whether he wants that one too.
    private IEnumerator<Wait> CallNext()
    {
        while (Location.Instance?.PlayerCharacter is { } hero && Vector3.Distance(hero.Transform.Position, Transform.Position) < Near)
            yield return Wait.Seconds(LookTime);
        yield return Wait.For(CallPet());
    }

    private IEnumerator<Wait> CallPet()
    {
        while (CellUnlockVfx.IsUnderway(Transform.Position))
            yield return Wait.Frame;
        CharacterPetOfferController.Instance?.CreatePet(Type);
    }
}
