namespace Tidemark.Game;

/// <summary>An attack that shoots at one enemy at a time.</summary>
public interface IRangedAttack
{
    /// <summary>The enemy at which the attack aims.</summary>
    CharacterHealth? CurrentTarget { get; set; }

    /// <summary>Begins to aim at an enemy.</summary>
    void BeginAttackEnemy(CharacterHealth enemy);

    /// <summary>Shoots.</summary>
    void AttackEnemy(CharacterHealth enemy);
}
