using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lifts a piece of land out of the sea, with everything on it, when it is bought.</summary>
public sealed class CellUnlockVfx : Component
{
    private const float Depth = 2;
    private const float RiseTime = 0.3f;
    private const float ShakePower = 0.6f;

    [Authored] private LimitedResourceReceiver? _resourceReceiver;
    [Authored] private List<CustomVfxType> _vfxs = [];
    [Authored] private Transform? _middle;                  // where the effects are; lands themselves rest at the origin

    private bool _hasJustAppeared;

    protected override void OnCreated()
    {
        _resourceReceiver?.Full += Rise;
        // Land that the purchase itself has switched on comes too late to hear of it.
        _hasJustAppeared = _resourceReceiver is { JustPurchased: true };
    }

    // All that stands on the land has noted its place by now.
    protected override void OnEnabled()
    {
        if (!_hasJustAppeared)
            return;
        _hasJustAppeared = false;
        Rise();
    }

    protected override void OnDisabled() => World.Tweens.Kill(this);

    protected override void OnDestroyed() => _resourceReceiver?.Full -= Rise;

    private void Rise()
    {
        World.Tweens.Kill(this);
        Transform.LocalScale = new Vector3(1, 0, 1);
        Transform.Position = Transform.Position with { Y = -Depth };
        var surface = Transform.Position with { Y = 0 };
        World.Tweens.Sequence()
            .Append(Transform.ScaleTo(1, RiseTime).SetEase(Ease.OutBack))
            .Join(Transform.MoveTo(surface, RiseTime).SetEase(Ease.OutBack))
            .SetId(this);
        GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.Default, ShakePower);
        foreach (var vfx in _vfxs)
            CustomVfx.Create(vfx, (_middle?.Position ?? surface) with { Y = 0 });
    }
}
