using System.Numerics;

namespace Tidemark.Game;

/// <summary>Pulls another object towards this one, by a share of the way in each tick.</summary>
public sealed class PullJoint : Component
{
    private const float MinSpeed = 0.01f;
    private const float MaxSpeed = 1;
    private const float Reach = 0.01f;

    [Authored(IsMain = true)] private Transform? _pulledObject;
    [Authored] private float _speed = MinSpeed;

    public Transform? PulledObject { get => _pulledObject; set => _pulledObject = value; }

    /// <summary>The share of the way in each tick.</summary>
    public float Speed { get => _speed; set => _speed = value.Clamp(MinSpeed, MaxSpeed); }

    /// <summary>Moves the pulled object here at once.</summary>
    public void Sync()
    {
        if (_pulledObject.IsAlive())
            _pulledObject.Position = Transform.Position;
    }

    protected override void OnUpdate()
    {
        if (_pulledObject.IsAlive() && Vector3.Distance(_pulledObject.Position, Transform.Position) >= Reach)
            _pulledObject.Position = Vector3.Lerp(_pulledObject.Position, Transform.Position, _speed);
    }
}
