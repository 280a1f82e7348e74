using System.Numerics;

namespace Tidemark.Game;

/// <summary>How a pickup moves until it is taken: most jump out and then turn on the spot, but a fish swims.</summary>
public abstract class ResourceBehaviour : Component
{
    private const float TurnSpeed = 180;            // degrees a second
    private const float EasePace = 5;               // a pickup that has landed turns slowly at first; a higher value brings it to full speed sooner

    [Authored] private Transform _mesh = null!;
    [Authored] private Vector3 _meshRotationAxis = Vector3.UnitY;
    [Authored] private float _meshRotationAngle;

    public Transform Mesh => _mesh;

    /// <summary>The place around which the pickup comes down.</summary>
    protected Vector3 Aim { get; private set; }

    /// <param name="ready">Called with false now, and with true once the pickup may be taken.</param>
    /// <param name="aim">The place around which the pickup comes down; without it, where it was made.</param>
    /// <returns>The movement, to be stopped when somebody takes the pickup.</returns>
    public Routine Initialize(Vector3 position, Action<bool>? ready, Vector3? aim = null)
    {
        Aim = aim ?? position;
        ready?.Invoke(false);
        _mesh.Rotation = Quaternion.Identity;
        return StartRoutine(InitializeRoutine(position, ready));
    }

    protected abstract IEnumerator<Wait> InitializeRoutine(Vector3 position, Action<bool>? ready);

    protected IEnumerator<Wait> MoveRoutine(Vector3 target, float time)
    {
        var start = Transform.Position;
        for (var t = 0f; t < 1;)
        {
            yield return Wait.Frame;
            t += World.Clock.DeltaTime / time;
            Transform.Position = Vector3.Lerp(start, target, Math.Min(t, 1));
        }
    }

    protected virtual IEnumerator<Wait> RotateRoutine()
    {
        var tilt = Quaternion.CreateFromAxisAngle(_meshRotationAxis, float.DegreesToRadians(_meshRotationAngle));
        for (var t = 0f; ; t += World.Clock.DeltaTime)
        {
            var share = Math.Min(EasePace * World.Clock.DeltaTime, 1);
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(t * TurnSpeed % 360));
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, turn, share);
            _mesh.LocalRotation = Quaternion.Slerp(_mesh.LocalRotation, tilt, share);
            yield return Wait.Frame;
        }
    }
}
