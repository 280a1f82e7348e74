namespace Tidemark.Game;

/// <summary>An area that hurts the characters in it, except those on the side of its owner.</summary>
public abstract class BaseDamageZone : BehaviourTrigger<CharacterHealth>
{
    [Authored] private DamageSource? _attacker;
    [Authored] private bool _playFeedback;

    private readonly List<CharacterHealth> _victims = [];

    public abstract float Damage { get; set; }

    protected bool PlaysFeedback => _playFeedback;

    protected override bool IsValid(CharacterHealth target) => _attacker is null || target.Id != _attacker.Id;

    /// <summary>Goes through a copy of the targets, as a victim who dies leaves the list.</summary>
    protected void HurtAll(float damage)
    {
        if (Targets.Count == 0)
            return;
        _victims.AddRange(Targets);
        foreach (var victim in _victims)
            Hurt(victim, damage);
        _victims.Clear();
    }

    protected void Hurt(CharacterHealth victim, float damage) => victim.TakeDamage(_attacker, damage, false, false);
}
