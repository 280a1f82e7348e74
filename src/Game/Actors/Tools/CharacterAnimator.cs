using System.Numerics;

namespace Tidemark.Game;

/// <summary>Plays the actions of a character, and lets his legs go as fast as he moves.</summary>
public sealed class CharacterAnimator : Component
{
    private const float Softness = 20;          // how fast the animation follows the real speed: at 20, most of a change within a tenth of a second

    private static readonly int Direct = Animator.Id("Direct");
    private static readonly int CharacterActionWalking = Animator.Id("CharacterAction_Walking");
    private static readonly int CharacterActionArrival = Animator.Id("CharacterAction_Arrival");

    [Authored(IsMain = true)] private Animator _animator = null!;
    [Authored] private bool _isActionsActive;

    private float _moveDirection;
    private float _currentMoveDirection;

    public Animator GetAnimator => _animator;
    public bool IsActionsActive => _isActionsActive;

    /// <summary>How fast the character walks; 1 at full speed.</summary>
    public float MoveSpeed => MathF.Abs(_currentMoveDirection);

    public void DoCharacterAction(CharacterAction action)
    {
        _animator.SetTrigger($"CharacterAction_{action}");
        FeedbacksLibrary.Instance?.PlayToolUse(action);
    }

    /// <summary>Sets how fast the legs go. Only movement ahead or back counts.</summary>
    /// <param name="direction">In the world; of length 1 at full speed.</param>
    public void SetDirection(Vector3 direction) => _moveDirection = Transform.InverseTransformDirection(direction).Z;

    /// <summary>Lays the hero on his back.</summary>
    public void InitCharacterArrival()
    {
        _animator.ResetTrigger(CharacterActionWalking);
        _animator.SetTrigger(CharacterActionArrival);
        _animator.Play("Arrival_Pose");
    }

    public void SetFloat(int id, float value) => _animator.SetFloat(id, value);

    protected override void OnUpdate()
    {
        _currentMoveDirection = float.Lerp(_currentMoveDirection, _moveDirection, Math.Min(1, World.Clock.DeltaTime * Softness));
        _animator.SetFloat(Direct, _currentMoveDirection);
    }
}
