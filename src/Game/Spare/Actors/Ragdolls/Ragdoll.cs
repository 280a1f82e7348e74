using System.Numerics;

namespace Tidemark.Game;

/// <summary>A skeleton whose limbs are moved by an animation, or fall freely.</summary>
public class Ragdoll : Component
{
    private const float Scatter = 0.1f;                     // at most; a share of the throw's speed
    private const float MostSpin = 7;                       // radians a second

    [Authored] private RigidBody _hips = null!;
    [Authored] private bool _disableOnAwake;                // whether the body begins animated, and not falling

    private int _baseLayer;

    public RigidBody Hips => _hips;
    public List<RigidBody> Rigidbodies { get; private set; } = [];

    /// <summary>Whether the body falls freely.</summary>
    public bool IsActive => !_hips.IsKinematic;

    public Vector3 Velocity => _hips.Velocity;

    /// <param name="isActive">Whether the body falls freely.</param>
    /// <param name="collisionsDelay">Seconds until the limbs of a falling body get the layer of the body.</param>
    public void SetActive(bool isActive, float collisionsDelay)
    {
        foreach (var body in Rigidbodies)
            body.IsKinematic = !isActive;
        if (isActive)
            this.Delayed(Activate, collisionsDelay);
        else
            Deactivate();
    }

    /// <summary>Throws the body. Its limbs scatter a little.</summary>
    public void SetVelocity(Vector3 velocity)
    {
        var scatter = Scatter * velocity.Length();
        foreach (var body in Rigidbodies)
            body.Velocity = velocity == Vector3.Zero ? Vector3.Zero : velocity + scatter * new Vector3(World.Random.Value(), World.Random.Value(), World.Random.Value());
    }

    /// <summary>Spins the body. Hard pushes are weakened, or the limbs could not follow the hips.</summary>
    public void AddTorque(Vector3 torque) => _hips.Spin(Vectors.Direction(torque) * Math.Min(torque.Length(), MostSpin));

    protected override void OnCreated()
    {
        Rigidbodies = GetComponentsInChildren<RigidBody>(includeInactive: true);
        if (_disableOnAwake)
            SetActive(false, 0);
    }

    protected override void OnStarted() => _baseLayer = SceneObject.Layer;

    protected virtual void Activate()
    {
        SceneObject.Layer = _baseLayer;
        foreach (var body in Rigidbodies)
            body.SceneObject.Layer = _baseLayer;
    }

    protected virtual void Deactivate() { }
}
