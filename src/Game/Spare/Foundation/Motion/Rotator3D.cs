using System.Numerics;

namespace Tidemark.Game;

/// <summary>Turns an object steadily, even while the game is paused.</summary>
public sealed class Rotator3D : Component
{
    [Authored] private Vector3 _axes = Vector3.UnitY;
    [Authored] private float _angularSpeed = 45;        // degrees a second

    private Transform? _target;
    private Quaternion _defaultRotation;
    private Routine? _rotationRoutine;

    private Transform Target
    {
        get
        {
            if (_target is null)
                SetTarget(Transform);
            return _target!;
        }
    }

    public void SetTarget(Transform target)
    {
        _target = target;
        SetAsDefault();
    }

    public void SetAsDefault() => _defaultRotation = Target.LocalRotation;

    public void ResetToDefault() => Target.LocalRotation = _defaultRotation;

    public void StartRotation()
    {
        // The routine also ends when the object is switched off.
        if (_rotationRoutine is not { IsRunning: true })
            _rotationRoutine = StartRoutine(Rotate());
    }

    public void StopRotation(bool resetToDefault = false)
    {
        if (this.TryKillRoutine(ref _rotationRoutine) && resetToDefault)
            ResetToDefault();
    }

    protected override void OnCreated() => _ = Target;

    private IEnumerator<Wait> Rotate()
    {
        while (Target.IsAlive())
        {
            var angle = float.DegreesToRadians(_angularSpeed * World.Clock.UnscaledDeltaTime);
            Target.LocalRotation = Quaternion.Normalize(Target.LocalRotation * Quaternion.CreateFromAxisAngle(Vectors.Direction(_axes), angle));
            yield return Wait.Frame;
        }
    }
}
