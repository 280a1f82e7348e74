using System.Numerics;

namespace Tidemark.Game;

/// <summary>Blocks the view and the shots of fighters. It is narrower than the obstacle for walking, so that fighters at its corner see each other.</summary>
public sealed class Cover : Component
{
    private const float Height = 2.4f;              // metres
    private const float Margin = 0.5f;              // metres by which the cover is narrower than the obstacle, on each side

    [Authored(IsMain = true)] private NavObstacle _obstacle = null!;

    protected override void OnCreated()
    {
        var center = _obstacle.Center with { Y = Height / 2 };
        // A round obstacle gets a capsule twice as high, so that its rounded ends lie in the ground and above the heads.
        if (_obstacle.Size == Vector3.Zero)
            SceneObject.AddComponent<CapsuleCollider>(pillar => (pillar.Radius, pillar.Height, pillar.Center) = (_obstacle.Radius - Margin, 2 * Height, center));
        else
            SceneObject.AddComponent<BoxCollider>(box => (box.Size, box.Center) = (_obstacle.Size with { Y = Height } - new Vector3(2 * Margin, 0, 2 * Margin), center));
    }
}
