using System.Numerics;

namespace Tidemark.Game;

/// <summary>A tame animal. It cries when somebody scares it.</summary>
public sealed class AIFarmAnimal : AIBaseAnimal
{
    [Authored] private AudioSource? _audioSource;
    [Authored] private List<AudioClip> _threatClips = [];

    public static AIFarmAnimal Create(AIAnimalType type, Vector3 position, Quaternion rotation)
    {
        var animal = (AIFarmAnimal)AIAnimalFactory.Instance.Create(type);
        animal.Initialize(position, rotation);
        return animal;
    }

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        _audioSource?.Enabled = _threatClips.Count > 0;
        yield return Wait.Frame;
        while (true)
        {
            yield return Wait.For(Conditional(CanIdle, Idle));
            Cry();
            yield return Wait.For(RunAwayFromThreat());
            yield return Wait.Frame;
        }
    }

    private bool CanIdle() => !HasVisibleEnemies;

    private IEnumerator<Wait> Idle()
    {
        SetSpeed(Descriptor.WalkingSpeed);
        while (true)
        {
            yield return Wait.For(MoveTowards(FindStroll(Transform.Position)));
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
