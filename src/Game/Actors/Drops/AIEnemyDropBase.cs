namespace Tidemark.Game;

/// <summary>What an enemy leaves behind.</summary>
public abstract class AIEnemyDropBase : Component
{
    public abstract void Drop(bool isBoss);
}
