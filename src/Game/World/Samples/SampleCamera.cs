using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keeps its target in the middle of the picture, a little softly.</summary>
public sealed class SampleCamera : Component, IGameplayCamera
{
    private const float Softness = 0.12f;       // seconds until the camera has caught up most of the way to its target

    [Authored] private Transform _target = null!;
    [Authored] private float _distance = 24;

    protected override void OnStarted() => Transform.Position = Wanted();
    protected override void OnLateUpdate() => Transform.Position = Vector3.Lerp(Transform.Position, Wanted(), 1 - MathF.Exp(-World.Clock.DeltaTime / Softness));

    public Camera Camera => GetComponent<Camera>()!;

    private Vector3 Wanted() => _target.Position + Vector3.UnitY - Transform.Forward * _distance;
}
