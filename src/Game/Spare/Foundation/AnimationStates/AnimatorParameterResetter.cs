namespace Tidemark.Game;

/// <summary>Resets a parameter of the animator when a state begins.</summary>
public sealed class AnimatorParameterResetter : StateBehaviour
{
    [Authored] private ParameterType _type;
    [Authored(IsMain = true)] private string _parameter = "";

    public enum ParameterType
    {
        Bool = 0,
        Int = 1,
        Float = 2,
    }

    public int ParameterHash => Animator.Id(_parameter);

    protected override void OnEnter(Animator animator, StateInfo state)
    {
        if (_type == ParameterType.Bool)
            animator.SetBool(ParameterHash, false);
        else if (_type == ParameterType.Int)
            animator.SetInteger(ParameterHash, 0);
        else if (_type == ParameterType.Float)
            animator.SetFloat(ParameterHash, 0);
        else
            throw new ArgumentOutOfRangeException(nameof(_type));
    }
}
