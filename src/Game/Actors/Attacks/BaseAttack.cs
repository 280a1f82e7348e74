namespace Tidemark.Game;

/// <summary>Attacks the enemies in reach, until none is left there.</summary>
public abstract class BaseAttack : CharacterHealthTriggerTarget
{
    [Authored] private CharacterHealth _attacker = null!;
    [Authored] private bool _attackOnTheRun;        // the character attacks even while CanAttack is false, such as while he walks
    [Authored] private bool _dontBreakAttack;       // the attack does not stop at once when all enemies have run away

    private Routine? _attackRoutine;

    /// <summary>Raised when a character begins a blow or a shot.</summary>
    public event Action? OnAttackStarted;

    public CharacterHealth Attacker => _attacker;
    public bool DontBreakAttack => _dontBreakAttack;

    /// <summary>False while the character shall not attack, for example while he walks.</summary>
    public bool CanAttack { get; set; } = true;

    /// <summary>Seconds that the character winds up for a blow or shot.</summary>
    [field: Authored] public float StartAttackTime { get; set; } = 1;

    [field: Authored] public float Damage { get; set; } = 1;

    /// <summary>Seconds from one blow to the next, or from a shot until the next one begins.</summary>
    [field: Authored] public float AttackPeriod { get; set; } = 1;

    /// <summary>How many times harder a critical hit is.</summary>
    [field: Authored] public float CriticalValue { get; set; }

    /// <summary>How many of a hundred hits are critical.</summary>
    [field: Authored] public float CriticalChance { get; set; }

    /// <summary>Whether a blow may start or land now.</summary>
    protected virtual bool IsFree => CanAttack || _attackOnTheRun;

    /// <summary>Rolls how hard the next hit is.</summary>
    public float GetDamage(out bool critical)
    {
        critical = CriticalChance >= 100 * World.Random.Value();
        return critical ? Damage * CriticalValue : Damage;
    }

    public void SetParameters(float damage, float startAttackTime, float attackPeriod) =>
        (Damage, StartAttackTime, AttackPeriod) = (damage, startAttackTime, attackPeriod);

    /// <summary>Waits while the character winds up for a blow or shot.</summary>
    public virtual IEnumerator<Wait> WaitForStartAttack()
    {
        yield return Wait.Seconds(StartAttackTime);
    }

    public bool IsAttackActive() => _attackRoutine is { IsRunning: true };

    /// <summary>Ends the attack until the next enemy comes into reach. A blow that is under way may still hit.</summary>
    public void StopAttack()
    {
        _attackRoutine?.Stop();
        _attackRoutine = null;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _attackRoutine = null;
    }

    protected override void OnTargetAdded(CharacterHealth target)
    {
        if (_attackOnTheRun)
            StopAttack();
        if (IsAttackActive())
            return;
        _attackRoutine = StartRoutine(AttackRoutine());
    }

    protected override void NoTargets()
    {
        if (!_dontBreakAttack)
            StopAttack();
    }

    protected void NoteBlow() => OnAttackStarted?.Invoke();

    /// <summary>Strikes or shoots until nobody is in reach.</summary>
    protected abstract IEnumerator<Wait> AttackRoutine();

    /// <summary>Shoots at the nearest visible target, until nobody is in reach.</summary>
    protected IEnumerator<Wait> ShootRoutine(IRangedAttack gun)
    {
        while (Targets.Count > 0)
        {
            if (!IsFree)
            {
                gun.CurrentTarget = null;
                yield return Wait.Frame;
                continue;
            }
            gun.CurrentTarget = FindNearest();
            if (gun.CurrentTarget is not null)
            {
                gun.BeginAttackEnemy(gun.CurrentTarget);
                yield return Wait.For(WaitForStartAttack());
                gun.CurrentTarget = FindNearest();
                if (gun.CurrentTarget is not null && IsFree)
                    gun.AttackEnemy(gun.CurrentTarget);
            }
            yield return Wait.Seconds(AttackPeriod);
        }
        gun.CurrentTarget = null;
    }

    private CharacterHealth? FindNearest() => Helpers.GetNearest(Transform, VisibleTargets);
}
