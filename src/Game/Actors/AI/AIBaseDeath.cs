using System.Numerics;

namespace Tidemark.Game;

/// <summary>A fallen creature. It lies for a while and sinks into the ground.</summary>
public abstract class AIBaseDeath<T> : TypedFactoryProduct<T>
{
    private const float LieTime = 4;        // seconds
    private const float SinkTime = 5;
    private const float ShortSinkTime = 0.5f;
    private const float Fast = 100;         // times the usual speed of the fall

    private static readonly int DeathSpeed = Engine.Animator.Id("DeathSpeed");

    [Authored] private CharacterAnimator? _animator;        // if null, found below this object

    private Routine? _sinking;
    private bool _isLeaving;

    protected CharacterAnimator Animator => _animator ??= GetComponentInChildren<CharacterAnimator>() ?? throw new InvalidOperationException($"Nothing of '{SceneObject.Path}' can be seen.");

    public void Initialize(Transform pose, bool fast)
    {
        Transform.Position = pose.Position;
        Transform.Rotation = pose.Rotation;
        Animator.DoCharacterAction(CharacterAction.Death);
        _isLeaving = false;
        _sinking = StartRoutine(Sink(LieTime, SinkTime));
        Animator.SetFloat(DeathSpeed, fast ? Fast : 1);
        PlaySound();
    }

    /// <summary>Lets the body sink at once. In an arena this makes room for the next enemy.</summary>
    public void Leave()
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        StopRoutine(_sinking);
        _sinking = StartRoutine(Sink(0, ShortSinkTime));
    }

    private void PlaySound()
    {
        var feedbacks = FeedbacksLibrary.Instance;
        var sound = Type switch
        {
            AIEnemyType.EvilMage or AIEnemyType.Orc or AIEnemyType.SkeletonSwordsman or AIEnemyType.SkeletonArcher => feedbacks?.BipedalDeath,
            >= AIEnemyType.Crabman and <= AIEnemyType.Zombie6 => feedbacks?.BipedalDeath,
            AIEnemyType and < AIEnemyType.Golem => feedbacks?.OtherDeath,
            _ => null,
        };
        sound?.Play();
    }

    private float FindSurface(ISolidGround? land) => land?.SurfaceAt(Transform.Position.X, Transform.Position.Z) ?? 0;

    private IEnumerator<Wait> Sink(float lieTime, float sinkTime)
    {
        var land = World.Find<ISolidGround>();
        var surface = FindSurface(land);
        for (var time = 0f; time < lieTime; time += World.Clock.DeltaTime)
        {
            yield return Wait.Frame;
            // New land may rise over the beach on which the body lies.
            var risen = FindSurface(land);
            if (risen > surface)
                Transform.Position = Transform.Position with { Y = MathF.Max(Transform.Position.Y, risen) };
            surface = risen;
        }
        var depth = 1f;
        // So deep that nothing of a large body sticks out of the ground.
        foreach (var part in SceneObject.GetComponentsInChildren<Model>())
            depth = MathF.Max(depth, part.Bounds.Max.Y - Transform.Position.Y);
        var ground = Transform.Position - depth * Vector3.UnitY;
        for (var time = 0f; time < sinkTime; time += World.Clock.DeltaTime)
        {
            Transform.Position = Vector3.Lerp(Transform.Position, ground, time / sinkTime);
            yield return Wait.Frame;
        }
        Destroy();
    }
}
