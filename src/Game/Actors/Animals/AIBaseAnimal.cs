using System.Numerics;

namespace Tidemark.Game;

/// <summary>An animal: it strolls about, and runs away from a threat.</summary>
public abstract class AIBaseAnimal : AICharacter<AIBaseAnimal, AIAnimalType>
{
    private const float RunOnTime = 1;                      // seconds for which the animal runs on once no danger is near
    private const float TurnSpeed = MathF.PI / 2;           // radians a second
    private const float SwervePeriod = 5;                   // seconds between two swerves of a fleeing animal
    private const float Softness = 20;
    private const float Appetite = 0.7f;                    // chance that the animal grazes when it stops

    [Authored] private AIAnimalThreatTrigger _warningTrigger = null!;
    [Authored] private MinMax _rest = new(3, 5);            // seconds between two strolls

    private Vector3 _previousPosition;
    private Vector3 _currentVelocity;

    public bool HasVisibleEnemies => _warningTrigger.Targets.Count > 0;

    protected AnimalDescriptor Descriptor => field ??= GameSettings.Instance.GetAnimalDescriptor(Type) ?? throw new InvalidOperationException($"The settings do not know the animal {Type}.");

    /// <summary>Moves a point into the animal's area, if the animal has to stay in one.</summary>
    protected virtual Vector3 Limit(Vector3 point) => point;

    protected override void UpdateAnimationSpeed()
    {
        var position = Transform.Position;
        _currentVelocity = Vector3.Lerp(_currentVelocity, position - _previousPosition, Math.Clamp(Clock.Step * Softness, 0, 1));
        _previousPosition = position;
        // The legs stand still while the animal hardly moves.
        Animator.SetDirection(_currentVelocity.Length() > 0.001f ? Vectors.Direction(_currentVelocity) : Vector3.Zero);
    }

    protected Vector3 FindStroll(Vector3 middle) => middle + (World.Random.InSphere() with { Y = 0 }) * Descriptor.ArealRadius;

    /// <summary>Stands for a while, and mostly finds something to eat.</summary>
    protected Wait Rest()
    {
        if (World.Random.Value() < Appetite)
            Animator.DoCharacterAction(CharacterAction.PickUp);
        return Wait.Seconds(World.Random.Range(_rest));
    }

    /// <summary>Runs away in bends, and a little further than it must.</summary>
    protected IEnumerator<Wait> RunAwayFromThreat()
    {
        ResetPath();
        SetSpeed(Descriptor.RuningSpeed);
        if (HasVisibleEnemies)
            Transform.LookAlong(WayFromThreat(), Vector3.UnitY);
        while (HasVisibleEnemies)
        {
            var side = Math.Sin(World.Clock.LevelTime * Math.PI / SwervePeriod) < 0 ? -1 : 1;
            Turn(Vectors.Direction(WayFromThreat() + side * Transform.Right));
            RunAhead();
            yield return Wait.Frame;
        }
        for (var time = 0f; time < RunOnTime; time += World.Clock.DeltaTime)
        {
            RunAhead();
            yield return Wait.Frame;
        }
    }

    private Vector3 WayFromThreat() => Vectors.Direction((Transform.Position - _warningTrigger.Targets[0].Transform.Position) with { Y = 0 });

    private void Turn(Vector3 direction)
    {
        if (direction == Vector3.Zero)
            return;
        var forward = Transform.Forward;
        var (from, to) = (MathF.Atan2(forward.X, forward.Z), MathF.Atan2(direction.X, direction.Z));
        var most = TurnSpeed * World.Clock.DeltaTime;
        var turn = Math.Clamp(MathF.IEEERemainder(to - from, MathF.Tau), -most, most);
        Transform.Rotation = Vectors.Turn(0, float.RadiansToDegrees(from + turn), 0);
    }

    private void RunAhead()
    {
        var position = Transform.Position;
        NavMeshAgent.Move(Limit(position + Transform.Forward * Descriptor.RuningSpeed * World.Clock.DeltaTime) - position);
    }
}
