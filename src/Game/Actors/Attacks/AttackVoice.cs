using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a creature be heard when it strikes. After a blow at nobody it may stumble, and the next blow comes later.</summary>
public sealed class AttackVoice : CharacterAttackFeedback
{
    private const float Sprawl = 0.7f;              // metres that the head moves forward in a fall
    private const float HeadRadius = 0.3f;          // metres

    [Authored] private AudioSource _source = null!;
    [Authored] private AudioClip? _warning;
    [Authored] private AudioClip? _blow;
    [Authored] private float _stumble;              // seconds by which a stumble delays the next blow

    private CharacterMeleeAttack? _attack;          // null for a creature that shoots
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
        // A creature without hips drops where it stands.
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

    /// <summary>Gives the head of a fallen creature a collider of its own, so that the hero can strike it.</summary>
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
