using System.Numerics;

namespace Tidemark.Game;

/// <summary>A tame animal, which keeps to its farm.</summary>
public sealed class AIFarmAnimal : AIBaseAnimal
{
    [Authored] private AnimalCatchTarget? _target;
    [Authored] private bool _useCooldown;                   // nobody can catch the animal right after a factory has let it out
    [Authored] private AudioSource? _audioSource;
    [Authored] private List<AudioClip> _threatClips = [];
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _partingVfx = CustomVfxType.None;

    public bool HasThreats => HasVisibleEnemies;

    private bool IsOnFarm => AnimalFarmManager.Instance?.IsInsideFarm(Type, Transform) ?? true;

    public static AIFarmAnimal Create(AIAnimalType type, Vector3 position, Quaternion rotation, bool addCooldown = false)
    {
        var animal = (AIFarmAnimal)AIAnimalFactory.Instance.Create(type);
        animal.Initialize(position, rotation);
        if (addCooldown && animal._useCooldown)
            animal._target?.ReadyToCollectCooldown();
        return animal;
    }

    /// <summary>Sets whether the wool of a new animal is there at once. To be called right after the animal was created.</summary>
    public void TryGrow(bool growResourceOnStart) => GetComponent<GrowingAnimal>()?.GrowResourceOnStart = growResourceOnStart;

    /// <summary>Lets the player see and hear that the hero drops the animal.</summary>
    public void Part(Vector3 from)
    {
        if (_partingVfx != CustomVfxType.None)
            CustomVfx.Create(_partingVfx, from);
        if (_threatClips.Count > 0)
            SoundFennelger.Instance?.PlaySfx(_threatClips.GetRandom());
    }

    protected override Vector3 Limit(Vector3 point) => AnimalFarmManager.Instance?.ClampInFarmBounds(Type, point) ?? point;

    protected override void OnKilled(DamageSource? attacker, bool respawnAtNearestPoint)
    {
        base.OnKilled(attacker, respawnAtNearestPoint);
        Destroy();
    }

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        _audioSource?.Enabled = _threatClips.Count > 0;
        yield return Wait.Frame;
        while (!IsOnFarm)
            yield return Wait.For(MoveTowards(AnimalFarmManager.Instance!.ClosestPointToFarm(Type, Transform)));
        while (true)
        {
            yield return Wait.For(Conditional(CanIdle, Idle));
            Cry();
            yield return Wait.For(RunAwayFromThreat());
            yield return Wait.Frame;
        }
    }

    private bool CanIdle() => !HasThreats;

    private IEnumerator<Wait> Idle()
    {
        SetSpeed(Descriptor.WalkingSpeed);
        while (true)
        {
            yield return Wait.For(MoveTowards(Limit(FindStroll(Transform.Position))));
            yield return Rest();
        }
    }

    private void Cry()
    {
        if (_threatClips.Count == 0 || _audioSource is not { IsPlaying: false })
            return;
        _audioSource.Clip = _threatClips.GetRandom();
        _audioSource.Play();
    }
}
