using System.Numerics;

namespace Tidemark.Game;

/// <summary>Strikes the enemies in reach, several at once.</summary>
public sealed class CharacterMeleeAttack : BaseCharacterAttack
{
    private const float Patience = 1;       // seconds; an attack that cannot be broken off goes on at least this long after its last blow began

    [Authored] private SceneObject? _customTrail;               // seen during a swing
    [Authored] private float _maxAttackRadius = 90;             // degrees; an enemy who stands farther to the side than this is not hit
    [Authored] private float _hitStop;                          // seconds for which the character's animation stops when he hits; twice as long when he kills

    private int _swings;
    private Routine? _turn;

    /// <summary>Whether somebody stands where the blow would land now.</summary>
    public bool WouldHit
    {
        get
        {
            foreach (var enemy in Targets)
            {
                if (IsAhead(enemy) && IsVisible(enemy))
                    return true;
            }
            return false;
        }
    }

    /// <param name="callback">Called with the enemy at the moment of the hit.</param>
    public void BeginAttackEnemy(CharacterHealth enemy, Action<CharacterHealth> callback) => StartRoutine(StrikeRoutine(enemy, callback));

    /// <summary>Hits an enemy, unless he now stands too far to the side.</summary>
    public void AttackEnemy(CharacterHealth enemy)
    {
        if (!IsAhead(enemy))
            return;
        var damage = GetDamage(out var critical);
        enemy.TakeDamage(Attacker, damage, critical, false);
        (critical ? FeedbacksLibrary.Instance?.CriticalHitAttack : FeedbacksLibrary.Instance?.HitAttack)?.Play();
        // The last blow may end the whole fight, and switch this attack off.
        if (_hitStop > 0 && IsActiveAndEnabled)
            StartRoutine(HitStopRoutine(enemy.Alive ? _hitStop : 2 * _hitStop));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _swings = 0;
        _customTrail?.SetActive(false);
    }

    // A character that falls while a hit has stopped his animation must not stay frozen.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Animator.GetAnimator.Speed = 1;
    }

    protected override IEnumerator<Wait> AttackRoutine()
    {
        while (Targets.Count > 0)
        {
            if (!IsFree)
            {
                yield return Wait.Frame;
                continue;
            }
            var enemies = VisibleTargets;
            // The nearest enemy comes last, as the character turns to the enemy that he strikes last.
            enemies.Sort((one, other) => DistanceTo(other).CompareTo(DistanceTo(one)));
            foreach (var enemy in enemies)
            {
                TakeTool();
                BeginAttackEnemy(enemy, AttackEnemy);
            }
            if (!DontBreakAttack)
            {
                yield return Wait.Seconds(AttackPeriod);
                continue;
            }
            for (var t = 0f; t < AttackPeriod || t < Patience && Targets.Count == 0; t += World.Clock.DeltaTime)
                yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> StrikeRoutine(CharacterHealth enemy, Action<CharacterHealth> callback)
    {
        BeginAttackFeedback();
        PlayBlow();
        ShowTrail(1);
        _turn?.Stop();
        _turn = StartRoutine(TurnRoutine(DirectionTo(enemy)));
        yield return Wait.For(WaitForStartAttack());
        AttackFeedback();
        if (IsFree && Targets.Contains(enemy) && IsVisible(enemy))
            callback(enemy);
        else if (!HasFeedback)
            FeedbacksLibrary.Instance?.WooshAttack.Play();      // only the air was hit
        ShowTrail(-1);
    }

    private float DistanceTo(CharacterHealth enemy) => Vector3.DistanceSquared(Body.Position, enemy.Transform.Position);

    private bool IsAhead(CharacterHealth enemy) =>
        _maxAttackRadius >= 180 || Vector3.Dot(Body.Forward, DirectionTo(enemy)) > MathF.Cos(float.DegreesToRadians(_maxAttackRadius));

    private IEnumerator<Wait> HitStopRoutine(float time)
    {
        Animator.GetAnimator.Speed = 0;
        yield return Wait.Seconds(time);
        Animator.GetAnimator.Speed = 1;
    }

    // Turns to the enemy, until the character walks on.
    private IEnumerator<Wait> TurnRoutine(Vector3 towards)
    {
        var from = Body.Rotation;
        if (!Vectors.TryLook(towards, Vector3.UnitY, out var to))
            yield break;
        for (var share = 0f; share < 1 && IsFree;)
        {
            share += World.Clock.DeltaTime / StartAttackTime;
            Body.Rotation = Quaternion.Slerp(from, to, Math.Min(share, 1));
            yield return Wait.Frame;
        }
    }

    /// <summary>Several enemies are struck at once; the trail stays until the last swing is over.</summary>
    private void ShowTrail(int change)
    {
        _swings += change;
        _customTrail?.SetActive(_swings > 0);
    }
}
