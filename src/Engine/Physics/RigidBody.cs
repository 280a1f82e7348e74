using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Lets triggers notice an object. A kinematic body is moved by code, any other by the simulation.</summary>
public sealed class RigidBody : Component
{
    public const float Gravity = 9.81f;             // metres a second, each second

    [Authored(IsMain = true)] private bool _isKinematic = true;
    [Authored] private bool _hasGravity = true;

    private Vector3 _velocity;
    private Vector3 _angularVelocity;

    public bool IsKinematic
    {
        get => _isKinematic;
        set
        {
            if (_isKinematic == value)
                return;
            _isKinematic = value;
            if (value)
                LetGo();
            else if (IsActiveAndEnabled)
                World.Physics.Loose.Add(this);
        }
    }

    public bool HasGravity
    {
        get => _hasGravity;
        set
        {
            _hasGravity = value;
            if (Simulated is not null)
                Simulated.AffectedByGravity = value;
        }
    }

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity
    {
        get => Simulated?.Velocity ?? _velocity;
        set
        {
            _velocity = value;
            if (Simulated is null)
                return;
            Simulated.Velocity = value;
            Wake();
        }
    }

    /// <summary>Radians a second around each axis.</summary>
    public Vector3 AngularVelocity
    {
        get => Simulated?.AngularVelocity ?? _angularVelocity;
        set
        {
            _angularVelocity = value;
            if (Simulated is null)
                return;
            Simulated.AngularVelocity = value;
            Wake();
        }
    }

    /// <summary>The simulated body; null while the object is kinematic or switched off.</summary>
    internal Jitter2.Dynamics.RigidBody? Simulated { get; set; }

    /// <summary>Every body weighs one kilogram, so an impulse is simply added to the velocity.</summary>
    public void Push(Vector3 impulse) => Velocity += impulse;

    public void Spin(Vector3 impulse) => AngularVelocity += impulse;

    /// <summary>Lets the body rest where it is until something wakes it.</summary>
    public void Sleep() => Simulated?.SetActivationState(false);

    public void Wake() => Simulated?.SetActivationState(true);

    protected internal override void OnCreated() => TouchColliders();
    protected internal override void OnDestroyed() => TouchColliders();

    protected internal override void OnEnabled()
    {
        if (!_isKinematic)
            World.Physics.Loose.Add(this);
    }

    protected internal override void OnDisabled() => LetGo();

    private void LetGo()
    {
        if (Simulated is not null)
            World.Physics.Loose.Remove(this);
        (_velocity, _angularVelocity) = (Vector3.Zero, Vector3.Zero);
    }

    /// <summary>Tells physics that the colliders of the object and its children may now belong to another body.</summary>
    private void TouchColliders()
    {
        foreach (var collider in GetComponentsInChildren<Collider>())
        {
            if (collider.IsActiveAndEnabled)
                World.Physics.MarkChanged(collider);
        }
    }
}
