namespace Tidemark.Game;

/// <summary>Adds sounds and effects to a character's blows or shots.</summary>
public abstract class CharacterAttackFeedback : Component
{
    /// <summary>Called when the character winds up for a blow or shot.</summary>
    public abstract void BeginAttack();

    /// <summary>Called when the character strikes or shoots, even if he hits nobody.</summary>
    public abstract void Attack();
}
