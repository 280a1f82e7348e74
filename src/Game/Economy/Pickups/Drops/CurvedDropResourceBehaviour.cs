using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a pickup jump out in an arc and come to rest nearby.</summary>
public sealed class CurvedDropResourceBehaviour : ResourceBehaviour
{
    private const float GroundReach = 5;            // metres around a place within which the pickup looks for ground
    private const float Beside = 0.2f;              // metres; a pickup may lie this far from ground on which the hero can walk
    private const float Stride = 0.5f;              // metres between two places that are tried

    [Authored] private float _time = 1;
    [Authored] private float _topHeight = 2;
    [Authored] private float _targetHeight = 0.5f;
    [Authored] private Curve _distanceCurve = Curve.Linear;
    [Authored] private Curve _heightCurve = new((0, 0, null), (0.5f, 1, null), (1, 0, null));   // 1 is the top
    [Authored] private float _fallDistance = 2;
    [Authored] private Vfx? _vfx;
    [Authored] private float _collectDelay;
    [Authored] private bool _fallOneZDirection;     // never away from the camera

    protected override IEnumerator<Wait> InitializeRoutine(Vector3 position, Action<bool>? ready)
    {
        var direction = Helpers.GetRandomDirectionXZ();
        if (_fallOneZDirection)
            direction.Z = -MathF.Abs(direction.Z);
        var target = FindGround(Aim + direction * _fallDistance);
        yield return Wait.For(Fly(target, target.Y + _targetHeight, Math.Max(target.Y + _topHeight, position.Y)));

        StartRoutine(ReadyToCollectEvent(ready));
        yield return Wait.For(RotateRoutine());
    }

    /// <summary>Looks for ground from which the hero can take the pickup. He could not fetch it from the surf or from inside a house.</summary>
    private Vector3 FindGround(Vector3 target)
    {
        var hero = Location.Instance?.PlayerCharacter is { } player ? player.Transform.Position : Aim;
        // A worker may be busy where the hero cannot go. Then any ground near Aim will do.
        if (!TryReach(hero, target, out var nearest) && !TryReach(hero = Aim, target, out nearest))
            return target with { Y = 0 };
        if (IsBeside(nearest, target))
            return target with { Y = nearest.Y };
        var way = (hero - Aim) with { Y = 0 };
        if (way.Length() is 0 or > GroundReach)
            way = -Vector3.UnitZ * GroundReach;
        for (var distance = _fallDistance; distance < way.Length() + Stride; distance += Stride)
        {
            var nearer = Aim + Vectors.Direction(way) * distance + (target - Aim) / 2;
            if (TryReach(hero, nearer, out var ground) && IsBeside(ground, nearer))
                return ground;
        }
        return nearest;
    }

    private bool TryReach(Vector3 hero, Vector3 place, out Vector3 ground) =>
        World.Navigation.TryReach(hero, place, GroundReach, NavMeshLayerMask.Walkable | NavMeshLayerMask.EnemyGround, out ground);

    private static bool IsBeside(Vector3 ground, Vector3 place) => Vector3.Distance(ground with { Y = 0 }, place with { Y = 0 }) <= Beside;

    private IEnumerator<Wait> Fly(Vector3 target, float restHeight, float topHeight)
    {
        var start = Transform.Position;
        for (var t = 0f; t < 1;)
        {
            yield return Wait.Frame;
            t += World.Clock.DeltaTime / _time;
            var place = Vector3.Lerp(start, target, Math.Clamp(_distanceCurve.At(t), 0, 1));
            // The arc ends at the height at which the pickup comes to rest, not at the height from which it started.
            place.Y = float.Lerp(float.Lerp(start.Y, restHeight, Math.Min(2 * t, 1)), topHeight, _heightCurve.At(t));
            Transform.Position = place;
            _vfx?.Play();
        }
    }

    private IEnumerator<Wait> ReadyToCollectEvent(Action<bool>? ready)
    {
        yield return Wait.Seconds(_collectDelay);
        ready?.Invoke(true);
    }
}
