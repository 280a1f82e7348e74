namespace Tidemark.Game;

/// <summary>Chooses a random variant of an animation when a state begins.</summary>
public sealed class AnimatorRandomizer : StateBehaviour
{
    [Authored(IsMain = true)] private List<SwitchCondition> _conditions = [];

    protected override void OnEnter(Animator animator, StateInfo state)
    {
        foreach (var condition in _conditions)
        {
            if (condition.ConditionParameter is { } parameter && !animator.GetBool(parameter))
                continue;
            animator.SetInteger(condition.SelectorParameter, World.Random.Range(0, Math.Max(condition.TotalVariants, 0)));
            return;
        }
    }
}
