namespace Tidemark.Game;

/// <summary>Gives the animator a number when a state begins.</summary>
public sealed class AnimationSetInteger : StateBehaviour
{
    [Authored] private string _name = "";
    [Authored] private int _value;

    protected override void OnEnter(Animator animator, StateInfo state) => animator.SetInteger(Animator.Id(_name), _value);
}
