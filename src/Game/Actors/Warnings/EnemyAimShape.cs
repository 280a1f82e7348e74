namespace Tidemark.Game;

/// <summary>Shows on the ground where a blow will land, and fills until it does.</summary>
public abstract class EnemyAimShape : Component
{
    /// <summary>Shows the warning for the given number of seconds.</summary>
    public abstract IEnumerator<Wait> BeginAttack(float time);

    public abstract void Enable(bool value);
}
