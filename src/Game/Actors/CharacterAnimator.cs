namespace Tidemark.Game;

/// <summary>Lets a character play his actions.</summary>
public sealed class CharacterAnimator : Component
{
    [Authored(IsMain = true)] private Animator _animator = null!;

    public Animator GetAnimator => _animator;

    public void DoCharacterAction(CharacterAction action)
    {
        _animator.SetTrigger($"CharacterAction_{action}");
        FeedbacksLibrary.Instance?.PlayToolUse(action);
    }

    public void SetFloat(int id, float value) => _animator.SetFloat(id, value);
}
