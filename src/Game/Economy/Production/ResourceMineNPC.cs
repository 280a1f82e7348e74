namespace Tidemark.Game;

/// <summary>The figure at a mine, who is busy while the mine produces.</summary>
public sealed class ResourceMineNPC : Component
{
    [Authored(IsMain = true)] private Animator _animator = null!;

    private bool _working;

    public bool IsWorking
    {
        get => _working;
        set
        {
            if (value == _working)
                return;
            _working = value;
            _animator.SetTrigger(value ? "Working" : "Idle");
        }
    }

    protected override void OnEnabled() => _working = false;
}
