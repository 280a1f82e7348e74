using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Lets a creature be heard when it takes a swing, and again when it strikes. A creature that strikes at nobody loses its balance, and
/// cannot strike again for a while. If it falls at full length, it can be struck at the head, too.
/// </summary>
public sealed class AttackVoice : CharacterAttackFeedback
{
    private const float Sprawl = 0.7f;              // metres by which a fallen head lies ahead of the standing body
    private const float HeadRadius = 0.3f;          // metres; so low that the head hides no enemy behind it

    [Authored] private AudioSource _source = null!;
    [Authored] private AudioClip? _warning;
    [Authored] private AudioClip? _blow;
    [Authored] private float _stumble;              // seconds longer until the next blow, after a blow that has hit nobody

    private CharacterMeleeAttack? _attack;          // null for a creature that shoots, which does not stumble
    private bool _hasStumbled;
    private Routine? _fall;
    private CapsuleCollider? _head;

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
        // Only creatures on two legs have hips; all others drop where they stand.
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

    /// <summary>
    /// Lets the head of a fallen creature take blows, too, wherever it lies until the creature stands again. The head has a collider of its
    /// own: a larger one for the whole body would hide the enemies behind it.
    /// </summary>
    private IEnumerator<Wait> FallRoutine(Transform hips, CapsuleCollider body)
    {
        var head = _head ??= body.SceneObject.AddComponent<CapsuleCollider>(head => (head.Radius, head.Height) = (HeadRadius, 2 * HeadRadius));
        head.Enabled = true;
        try
        {
            while (true)
            {
                var ahead = body.Radius - HeadRadius + Sprawl * Math.Max(Vector3.Dot(hips.Up, body.Transform.Forward), 0);
                head.Center = new Vector3(0, HeadRadius, ahead);
                yield return Wait.Frame;
            }
        }
        finally
        {
            head.Enabled = false;
        }
    }
}
