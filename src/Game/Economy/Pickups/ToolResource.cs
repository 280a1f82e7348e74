using System.Numerics;

namespace Tidemark.Game;

/// <summary>A tool on the ground. Once the hero takes it, he can use it.</summary>
public sealed class ToolResource : BaseResource<UpgradeType>
{
    [Authored] private Vfx? _vfxGlow;

    public static ToolResource Create(UpgradeType type, Vector3 position)
    {
        var resource = ToolResourceFactory.Instance.Create(type);
        resource.Initialize(position, ResourceBehaviourType.DontDestroy, "unlock_inventory_tool");
        return resource;
    }

    public override void Collect(Transform target)
    {
        base.Collect(target);
        GameSaveData.Current.UnlockUpgrade(Type);
        _vfxGlow?.Stop();
    }

    protected override void OnCollected(Transform target) => CustomVfx.Create(CustomVfxType.FxStars, target.Position);
}
