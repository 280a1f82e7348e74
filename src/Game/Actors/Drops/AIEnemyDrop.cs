namespace Tidemark.Game;

/// <summary>What most enemies leave behind: a little of this or that, and a boss his whole treasure.</summary>
public sealed class AIEnemyDrop : AIEnemyDropBase
{
    public override void Drop(bool isBoss)
    {
        if (isBoss)
            BossEnemyDropController.Instance?.DropTreasure(Transform.Position, "boss_kill_drop");
        else
            ResourceEnemyDropController.Instance?.DropContents(Transform.Position, "enemy_kill_drop");
    }
}
