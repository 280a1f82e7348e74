namespace Tidemark.Game;

/// <summary>Gives the animator a random number when a state begins: from 0 to just below the limit.</summary>
public sealed class AnimationSetIntegerRandom : StateBehaviour
{
    [Authored] private string _name = "";
    [Authored] private int _limit;

    protected override void OnEnter(Animator animator, StateInfo state) => animator.SetInteger(Animator.Id(_name), World.Random.Range(0, _limit));
}
