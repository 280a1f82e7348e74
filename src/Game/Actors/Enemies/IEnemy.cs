namespace Tidemark.Game;

/// <summary>A creature or a building that fights the player.</summary>
public interface IEnemy
{
    EntityId EntityId { get; }
    SceneObject SceneObject { get; }

    /// <summary>Whether this enemy guards a zone of an island.</summary>
    bool IslandBattleZone { get; set; }
}
