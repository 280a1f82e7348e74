namespace Tidemark.Game;

/// <summary>Tells an <see cref="AnimatorRandomizer"/> which parameter gets the random number, and when.</summary>
public sealed class SwitchCondition
{
    [Authored] private string _conditionParameter = "";
    [Authored] private string _selectorParameter = "";
    [Authored] private int _totalVariants;

    /// <summary>The parameter that is checked; null when the condition always holds.</summary>
    public int? ConditionParameter => _conditionParameter.Length == 0 ? null : Animator.Id(_conditionParameter);

    public int SelectorParameter => Animator.Id(_selectorParameter);
    public int TotalVariants => _totalVariants;
}
