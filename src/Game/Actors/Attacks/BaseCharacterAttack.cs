using System.Numerics;

namespace Tidemark.Game;

/// <summary>The blows or shots of a character, with all that the player sees and hears of them.</summary>
public abstract class BaseCharacterAttack : BaseAttack
{
    // Seconds that the two parts of a blow take in its animation.
    private const float WindUpTime = 0.32f;
    private const float BlowTime = 0.08f;

    private static readonly int WindUp = Tidemark.Engine.Animator.Id("WindUp");

    [Authored] private CharacterAnimator _animator = null!;
    [Authored] private CharacterToolController? _toolController;        // puts the weapon into the character's hand before each blow
    [Authored] private CharacterAction _toolAction;
    [Authored] private EnemyAimShape? _enemyAimLine;                    // shows on the ground where the blow will land
    [Authored] private List<CharacterAttackFeedback> _attackFeedback = [];

    public CharacterAnimator Animator => _animator;
    public CharacterAction ToolAction => _toolAction;

    /// <summary>Whether the ground shows where the blow will land.</summary>
    public bool HasVoidZone => _enemyAimLine is not null;

    /// <summary>Forbids all blows and shots, whatever <see cref="BaseAttack.CanAttack"/> says.</summary>
    public bool DisableAttack { get; set; }

    protected override bool IsFree => base.IsFree && !DisableAttack;

    /// <summary>Whether the character's blows have sounds of their own.</summary>
    protected bool HasFeedback => _attackFeedback.Count > 0;

    public void SetToolAction(CharacterAction action) => _toolAction = action;

    public void BeginAttackFeedback()
    {
        foreach (var feedback in _attackFeedback)
            feedback.BeginAttack();
    }

    public void AttackFeedback()
    {
        foreach (var feedback in _attackFeedback)
            feedback.Attack();
    }

    public override IEnumerator<Wait> WaitForStartAttack() => _enemyAimLine?.BeginAttack(StartAttackTime) ?? base.WaitForStartAttack();

    protected override void NoTargets()
    {
        base.NoTargets();
        if (!DontBreakAttack)
            _enemyAimLine?.Enable(false);
    }

    /// <summary>The longer the warning before the blow, the slower the character winds up.</summary>
    protected void PlayBlow()
    {
        NoteBlow();
        Animator.SetFloat(WindUp, WindUpTime / Math.Max(StartAttackTime - BlowTime, 0.01f));
        Animator.DoCharacterAction(ToolAction);
    }

    protected void TakeTool() => _toolController?.SelectTool(_toolAction);

    /// <summary>The horizontal direction from the character to an enemy; straight ahead when both stand in one place.</summary>
    protected Vector3 DirectionTo(CharacterHealth enemy) =>
        Vectors.Direction((enemy.Transform.Position - Body.Position) with { Y = 0 }) is var way && way != Vector3.Zero ? way : Body.Forward;

    protected Transform Body => Attacker.Transform;
}
