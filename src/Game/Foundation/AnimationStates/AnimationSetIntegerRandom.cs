namespace Tidemark.Game;

/// <summary>Gives the animator a number by chance when a state begins, from 0 up to the limit, without it.</summary>
public sealed class AnimationSetIntegerRandom : StateBehaviour
{
    [Authored] private string _name = "";
    [Authored] private int _limit;

    protected override void OnEnter(Animator animator, StateInfo state) => animator.SetInteger(Animator.Id(_name), World.Random.Range(0, _limit));
}
