using System.Numerics;

namespace Tidemark.Game;

/// <summary>Throws a chest or a bag of coins out in a high arc. On the ground it rattles now and then, until somebody opens it.</summary>
public sealed class ChestDropBehaviour : ResourceBehaviour
{
    private const float GroundReach = 3;                // metres around its target in which the chest looks for ground
    private const float Pause = 2.2f;                   // seconds between two rattles
    private const float RattleTime = 0.55f;
    private const float RattleAngle = 13;               // degrees
    private const int Swings = 5;

    private const float HidingReach = 3.6f;             // metres that the chest should keep from the hero, so that he neither hides it nor opens it by accident
    private const float OnWay = 0.7f;                   // cosine of 45 degrees between the chest and the hero's way; if the angle is smaller, the chest falls on the other side of him

    [Authored] private float _height = 2.6f;            // metres
    [Authored] private float _time = 0.55f;
    [Authored] private AudioClip? _rattleSfx;           // played once: a player who lets the chest wait has heard it
    [Authored] private bool _isAsideOfWay;              // whether the chest lands beside the hero's way, so that it does not stop him

    protected override IEnumerator<Wait> InitializeRoutine(Vector3 position, Action<bool>? ready)
    {
        yield return Wait.For(Fly(position, FindPlace(position)));
        FeedbacksLibrary.Instance?.ChestSpawn.Play();
        CustomVfx.Create(CustomVfxType.FxFirePoof, Transform.Position);
        yield return Wait.For(Land());
        if (_rattleSfx is not null)
            FeedbacksLibrary.PlaySound(_rattleSfx);
        yield return Wait.For(Rattle());
        ready?.Invoke(true);
        while (true)
        {
            yield return Wait.Seconds(Pause);
            yield return Wait.For(Rattle());
        }
    }

    private IEnumerator<Wait> Fly(Vector3 start, Vector3 end)
    {
        for (var share = 0f; share < 1;)
        {
            share = Math.Min(share + World.Clock.DeltaTime / _time, 1);
            Transform.Position = Vector3.Lerp(start, end, share) + Vector3.UnitY * (4 * _height * share * (1 - share));
            Mesh.LocalScale = new Vector3(0.3f + 0.7f * share);
            Mesh.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.Tau * (1 - share));
            yield return Wait.Frame;
        }
        Mesh.LocalRotation = Quaternion.Identity;
    }

    private IEnumerator<Wait> Land()
    {
        const float Time = 0.32f;
        for (var share = 0f; share < 1; share += World.Clock.DeltaTime / Time)
        {
            // First the chest is squashed, then it is stretched.
            var squash = 0.4f * MathF.Cos(share * MathF.Tau * 1.25f) * (1 - share);
            Mesh.LocalScale = new Vector3(1 + squash * 0.7f, 1 - squash, 1 + squash * 0.7f);
            yield return Wait.Frame;
        }
        Mesh.LocalScale = Vector3.One;
    }

    private IEnumerator<Wait> Rattle()
    {
        for (var share = 0f; share < 1; share += World.Clock.DeltaTime / RattleTime)
        {
            var swing = MathF.Sin(share * MathF.PI * Swings) * (1 - share);
            Mesh.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(swing * RattleAngle));
            Mesh.LocalPosition = Vector3.UnitY * (0.16f * MathF.Abs(swing));
            yield return Wait.Frame;
        }
        (Mesh.LocalRotation, Mesh.LocalPosition) = (Quaternion.Identity, Vector3.Zero);
    }

    /// <summary>Finds a free place for the chest, not too near the hero if possible.</summary>
    private Vector3 FindPlace(Vector3 position)
    {
        if (Location.Instance?.PlayerCharacter is not { } hero)
            return FindGround(position);
        var (place, way) = (hero.Transform.Position, (position - hero.Transform.Position) with { Y = 0 });
        var aside = Vectors.Direction(way with { X = MathF.CopySign(MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Z) + 0.1f), way.X) });
        var next = _isAsideOfWay ? ChestPlace.FindNext(hero) : null;
        if (next is { } goal && Vector3.Dot(aside, Vectors.Direction(goal - place)) > OnWay)
            aside.X = -aside.X;
        var wish = way.Length() < HidingReach ? place + aside * HidingReach : position;
        return ChestPlace.TryFall(place, wish, SceneObject, next, out var ground)
            ? ground : ChestPlace.Find(place, aside, HomeRoomSet.Instance?.CurrentRoom?.Bounds, SceneObject, next);
    }

    private Vector3 FindGround(Vector3 position) =>
        World.Navigation.TrySample(position, GroundReach, NavMeshLayerMask.Walkable, out var ground) ? ground : position with { Y = 0 };
}
