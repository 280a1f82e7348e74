namespace Tidemark.Game;

/// <summary>The giant on a building site. He eats what the player pays, and leaves when he has had the whole toll.</summary>
public sealed class FatmanBoss : Component
{
    private const float SwallowTime = 0.1f;                     // seconds
    private const float LeavingTime = 4;

    private static readonly int Eating = Animator.Id("Eating");
    private static readonly int Away = Animator.Id("Away");

    [Authored] private LimitedResourceReceiver _receiver = null!;
    [Authored] private Animator _animator = null!;

    private bool _completed;

    protected override void OnEnabled()
    {
        if (_receiver.IsFull)
        {
            _animator.SceneObject.SetActive(false);
            return;
        }
        _receiver.Full += OnFull;
        _receiver.ResourceViewReceived += OnResourceViewReceived;
    }

    protected override void OnDisabled()
    {
        _receiver.Full -= OnFull;
        _receiver.ResourceViewReceived -= OnResourceViewReceived;
    }

    private void OnFull()
    {
        if (!_completed)
            StartRoutine(AwayRoutine());
    }

    private void OnResourceViewReceived(ResourceType type)
    {
        if (!_completed)
            _animator.SetTrigger(Eating);
    }

    private IEnumerator<Wait> AwayRoutine()
    {
        _completed = true;
        _animator.ResetTrigger(Eating);
        yield return Wait.Seconds(SwallowTime);
        _animator.SetTrigger(Away);
        GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.FatmanAway);
        yield return Wait.Seconds(LeavingTime);
        CustomVfx.Create(CustomVfxType.FxCellUnlockPuff, _animator.Transform.Position);
        _animator.SceneObject.SetActive(false);
    }
}
