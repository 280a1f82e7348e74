namespace Tidemark.Game;

/// <summary>What most enemies leave behind.</summary>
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
