namespace Tidemark.Game;

/// <summary>A figure that comes to stand somewhere while the game goes on. It comes up beside the hero, not in him.</summary>
public sealed class Newcomer : Component
{
    private const float Shoulders = 0.35f;          // metres from the figure's middle

    // The height stays as it is: a figure on the beach stands deeper than the ground for feet.
    protected override void OnEnabled() =>
        Transform.Position = BesideHero.FindPlace(Transform.Position, Shoulders, NavMeshLayerMask.Walkable | NavMeshLayerMask.EnemyGround) with { Y = Transform.Position.Y };
}
