namespace Tidemark.Game;

/// <summary>What else happens when a character strikes: sounds, effects, perhaps a stumble.</summary>
public abstract class CharacterAttackFeedback : Component
{
    /// <summary>The character winds up for a blow.</summary>
    public abstract void BeginAttack();

    /// <summary>The blow lands, or the shot leaves.</summary>
    public abstract void Attack();
}
