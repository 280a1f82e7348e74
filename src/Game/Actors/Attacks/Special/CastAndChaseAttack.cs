using System.Numerics;

namespace Tidemark.Game;

/// <summary>The boss stands still and gathers strength. Then he runs after his victim, and hurts all foes near him.</summary>
public sealed class CastAndChaseAttack : AISuperAttack
{
    private const float HoldPeriod = 0.1f;          // seconds between two orders to the boss to stay where he is
    private const float StepAside = 0.5f;           // metres that the victim may go before the boss looks for a new way

    [Authored] private DamageZone _damageZone = null!;
    [Authored] private BaseAimLine? _baseAimLine;   // without a line the boss runs at once
    [Authored] private bool _actionBeforeAttack;    // the animation of the attack begins when the boss starts to run, not while he gathers strength
    [Authored] private float _startDelay = 2.367f;  // seconds that the boss gathers strength
    [Authored] private SceneObject? _mark;          // shows the area in which the boss hurts his foes

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _damageZone.Activate(false);
        EnableMark(false);
        if (EnemySuperAttackDescriptor is { } descriptor)
            _damageZone.Damage = descriptor.GetDamage();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        AIEnemy.Attack.CanAttack = true;
    }

    protected override IEnumerator<Wait> Attack(CharacterHealth target)
    {
        AIEnemy.Attack.CanAttack = false;
        SetStartDelayAnimationParam(_startDelay);
        if (!_actionBeforeAttack)
            AIEnemy.Animator.DoCharacterAction(CharacterAction.SuperAttack);
        if (_baseAimLine is not null)
            yield return Wait.For(Cast(_baseAimLine, target));
        yield return Wait.For(Chase(target));
        _damageZone.Activate(false);
        EnableMark(false);
        EnableAimLine(false);
        AIEnemy.Attack.CanAttack = true;
    }

    private IEnumerator<Wait> Cast(BaseAimLine line, CharacterHealth target)
    {
        line.AimAt(target.Transform.Position);
        EnableAimLine(true);
        for (float t = 0, next = 0; t < _startDelay;)
        {
            if (t >= next)
            {
                AIEnemy.SetDestination(Transform.Position);
                next += HoldPeriod;
            }
            t += World.Clock.DeltaTime;
            if (target.IsAlive())
                line.AimAt(target.Transform.Position);
            line.UpdateFill(Math.Min(t / _startDelay, 1));
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Chase(CharacterHealth target)
    {
        _damageZone.Activate(true);
        EnableMark(true);
        if (_actionBeforeAttack)
            AIEnemy.Animator.DoCharacterAction(CharacterAction.SuperAttack);
        for (var t = 0f; t < EnemySuperAttackDescriptor!.AttackTime && target.IsAlive();)
        {
            var place = AIEnemy.FindPlaceBefore(target);
            if (Vector3.Distance(AIEnemy.CurrentDestination, place) > StepAside)
                AIEnemy.SetDestination(place);
            _baseAimLine?.AimAt(target.Transform.Position);         // the line turns with the boss, so it has to be aimed at his victim again
            t += World.Clock.DeltaTime;
            yield return Wait.Frame;
        }
    }

    private void EnableAimLine(bool value) => _baseAimLine?.Enable(value);
    private void EnableMark(bool value) => _mark?.SetActive(value && GameSettings.Instance.EnemyVoidZones);
}
