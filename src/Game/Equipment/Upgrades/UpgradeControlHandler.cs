namespace Tidemark.Game;

/// <summary>A place beside a building where the building itself is improved.</summary>
public sealed class UpgradeControlHandler : ResourceCollectorTrigger
{
    [Authored] private Transform? _anchor;
    [Authored] private UpgradeType _upgradeType;

    public UpgradeType UpgradeType => _upgradeType;
    public Transform Anchor => _anchor ?? Transform;
}
