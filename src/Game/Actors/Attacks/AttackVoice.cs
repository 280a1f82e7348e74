using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Lets a creature be heard when it takes a swing, and again when it strikes. One that strikes at nobody loses its balance, and
/// lies open for a while. Who falls at full length can be struck at the head, too.
/// </summary>
public sealed class AttackVoice : CharacterAttackFeedback
{
    private const float Sprawl = 0.7f;              // metres by which a fallen head lies ahead of the standing body

    [Authored] private AudioSource _source = null!;
    [Authored] private AudioClip? _warning;
    [Authored] private AudioClip? _blow;
    [Authored] private float _stumble;              // seconds

    private CharacterMeleeAttack? _attack;          // who shoots does not stumble
    private bool _hasStumbled;
    private Routine? _fall;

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
        // Only those on two legs have hips; all others drop where they stand.
        if (_attack.Animator.GetAnimator.Joint("hips") is { } hips && _attack.Attacker.GetComponent<CapsuleCollider>() is { } body)
            _fall = StartRoutine(FallRoutine(hips, body));
    }

    protected override void OnDisabled() => GetUp();

    private void GetUp()
    {
        if (!_hasStumbled)
            return;
        _hasStumbled = false;
        _attack!.AttackPeriod -= _stumble;
        _fall?.Stop();
        _fall = null;
    }

    /// <summary>The body that takes the blows lies down and rises with the figure; its back stays where it is.</summary>
    private static IEnumerator<Wait> FallRoutine(Transform hips, CapsuleCollider body)
    {
        var (radius, center) = (body.Radius, body.Center);
        try
        {
            while (true)
            {
                var more = Sprawl / 2 * Math.Max(Vector3.Dot(hips.Up, body.Transform.Forward), 0);
                (body.Radius, body.Center) = (radius + more, center + more * Vector3.UnitZ);
                yield return Wait.Frame;
            }
        }
        finally
        {
            (body.Radius, body.Center) = (radius, center);
        }
    }
}
