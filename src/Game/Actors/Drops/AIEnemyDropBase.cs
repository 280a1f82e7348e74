namespace Tidemark.Game;

/// <summary>What an enemy leaves behind, or a special find in the chest of a boss.</summary>
public abstract class AIEnemyDropBase : Component
{
    public abstract void Drop(bool isBoss);
}
