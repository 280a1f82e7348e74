namespace Tidemark.Game;

/// <summary>A figure that appears during the game. If the hero stands in its place, the figure appears beside him.</summary>
public sealed class Newcomer : Component
{
    private const float Shoulders = 0.35f;          // metres from the figure's middle

    // The height stays as it is. FindPlace would put a figure on the beach too high.
    protected override void OnEnabled() =>
        Transform.Position = BesideHero.FindPlace(Transform.Position, Shoulders, NavMeshLayerMask.Walkable | NavMeshLayerMask.EnemyGround) with { Y = Transform.Position.Y };
}
