using System.Numerics;

namespace Tidemark.Game;

/// <summary>The splinters that fly about when something breaks.</summary>
public sealed class EnemyResourceEmitterBroken : TypedFactoryProduct<EnemyResourceEmitterType>
{
    private const float Speed = 5;                  // metres a second
    private const float LifeTime = 5;               // seconds
    private const float LargestPart = 0.3f;         // metres

    [Authored] private List<RigidBody> _parts = [];

    private List<Vector3> _initialPositions = [];

    public static EnemyResourceEmitterBroken Create(EnemyResourceEmitterType type, Transform pose)
    {
        var broken = EnemyResourceEmitterBrokenFactory.Instance.Create(type);
        broken.Initialize(pose);
        return broken;
    }

    /// <summary>Makes the colliders of large splinters smaller.</summary>
    public void RecalculateColliders()
    {
        foreach (var part in _parts)
        {
            if (part.GetComponent<BoxCollider>() is { } box)
                box.Size = Vector3.Min(box.Size, new Vector3(LargestPart));
        }
    }

    protected override void OnCreated() => _initialPositions = _parts.ConvertAll(static part => part.Transform.LocalPosition);

    private void Initialize(Transform pose)
    {
        (Transform.Position, Transform.Rotation) = (pose.Position, pose.Rotation);
        for (var i = 0; i < _parts.Count; i++)
        {
            _parts[i].Transform.LocalPosition = _initialPositions[i];
            _parts[i].Velocity = World.Random.OnSphere() * Speed;
        }
        DestroyWithDelay(LifeTime);
    }
}
