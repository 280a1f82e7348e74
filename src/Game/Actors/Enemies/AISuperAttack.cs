namespace Tidemark.Game;

/// <summary>The special attack of a boss.</summary>
public abstract class AISuperAttack : Component
{
    private static readonly int StartDelaySpeed = Animator.Id("StartDelaySpeed");

    [Authored] private AIEnemy _aiEnemy = null!;
    [Authored] private string _superAttackStartAnimationName = "Attack_Super_Start";

    public AIEnemy AIEnemy => _aiEnemy;

    public bool Active { get; private set; }

    /// <summary>Null if the game's settings have no line for this kind of enemy: then the attack never comes.</summary>
    protected EnemySuperAttackDescriptor? EnemySuperAttackDescriptor { get; private set; }

    /// <summary>Sets how many seconds the opening of the attack lasts.</summary>
    public void SetStartDelayAnimationParam(float time)
    {
        foreach (var clip in _aiEnemy.Animator.GetAnimator.Clips)
        {
            if (clip.Name != _superAttackStartAnimationName)
                continue;
            _aiEnemy.Animator.SetFloat(StartDelaySpeed, ConvertAnimationTimeToSpeed(clip.Length, time));
            return;
        }
        Log.Warning($"Could not find a start attack clip on boss {_aiEnemy.SceneObject.Name}");
    }

    protected static float ConvertAnimationTimeToSpeed(float animationTime, float desiredTime) => animationTime / desiredTime;

    protected override void OnEnabled()
    {
        Active = false;
        EnemySuperAttackDescriptor = GameSettings.Instance.GetEnemySuperAttackDescriptor(_aiEnemy.Type);
        if (EnemySuperAttackDescriptor is not null)
            StartRoutine(AttackNowAndThen(EnemySuperAttackDescriptor.AttackPeriod));
    }

    // A boss who falls does not finish his attack.
    protected override void OnDisabled()
    {
        StopAllRoutines();
        Active = false;
    }

    protected abstract IEnumerator<Wait> Attack(CharacterHealth target);

    private IEnumerator<Wait> AttackNowAndThen(float period)
    {
        while (true)
        {
            yield return Wait.Seconds(period);
            if (Helpers.GetNearest(Transform, _aiEnemy.VisibleEnemyTriggerTarget.Targets) is { } target)
            {
                Active = true;
                yield return Wait.For(Attack(target));
                Active = false;
            }
            yield return Wait.Frame;
        }
    }
}
