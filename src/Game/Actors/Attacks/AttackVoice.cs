namespace Tidemark.Game;

/// <summary>
/// Lets a creature be heard when it takes a swing, and again when it strikes. One that strikes at nobody loses its balance, and
/// lies open for a while.
/// </summary>
public sealed class AttackVoice : CharacterAttackFeedback
{
    [Authored] private AudioSource _source = null!;
    [Authored] private AudioClip? _warning;
    [Authored] private AudioClip? _blow;
    [Authored] private float _stumble;              // seconds

    private CharacterMeleeAttack? _attack;          // who shoots does not stumble

    private bool _hasStumbled;

    protected override void OnCreated() => _attack = GetComponent<CharacterMeleeAttack>();

    public override void BeginAttack()
    {
        _source.PlayOnce(_warning);
        GetUp();
    }

    public override void Attack()
    {
        _source.PlayOnce(_blow);
        if (_stumble <= 0 || _hasStumbled || _attack is not { WouldHit: false })
            return;
        _hasStumbled = true;
        _attack.AttackPeriod += _stumble;
        _attack.Animator.DoCharacterAction(CharacterAction.TakeDamage);
    }

    protected override void OnDisabled() => GetUp();

    private void GetUp()
    {
        if (!_hasStumbled)
            return;
        _hasStumbled = false;
        _attack!.AttackPeriod -= _stumble;
    }
}
