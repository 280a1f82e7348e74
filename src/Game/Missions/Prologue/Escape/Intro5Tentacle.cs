using System.Numerics;

namespace Tidemark.Game;

/// <summary>A tentacle that rises beside the boat.</summary>
public sealed class Intro5Tentacle : Component
{
    private const float RiseTime = 0.35f;                   // seconds
    private const float Depth = 5;                          // metres

    [Authored(IsMain = true)] private Animator _animator = null!;

    public void RiseUp()
    {
        SceneObject.SetActive(true);
        var height = Transform.Position;
        Transform.Position = height - Depth * Vector3.UnitY;
        Transform.MoveTo(height, RiseTime).SetEase(Ease.OutBack);
        _animator.SetTrigger("RiseUpDirect");
    }

    public void RiseUp_Attack() => _animator.SetTrigger("Attack");

    protected override void OnCreated() => SceneObject.SetActive(false);
}
