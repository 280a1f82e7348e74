namespace Tidemark.Game;

/// <summary>A sea monster's arm that strikes nobody. It shoots up from the sea whenever it is switched on.</summary>
public sealed class Tentacle : Component
{
    private static readonly int RiseUpDirect = Engine.Animator.Id("RiseUpDirect");

    [Authored(IsMain = true)] private Animator _animator = null!;

    protected override void OnEnabled() => _animator.SetTrigger(RiseUpDirect);
}
