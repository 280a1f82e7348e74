using System.Numerics;

namespace Tidemark.Game;

/// <summary>A pickup other than goods, such as a heart, a pet or furniture.</summary>
public class FakeResource : BaseResource<FakeResourceType>
{
    [Authored] private Vfx? _vfxGlow;

    public static FakeResource Create(FakeResourceType kind, Vector3 position)
    {
        var resource = FakeResourceFactory.Instance.Create(kind);
        resource.Initialize(position, ResourceBehaviourType.DontDestroy, "");
        return resource;
    }

    public override void Collect(Transform target)
    {
        base.Collect(target);
        _vfxGlow?.Stop();
    }

    protected override void OnCollected(Transform target) => CustomVfx.Create(CustomVfxType.FxStars, target.Position);
}
