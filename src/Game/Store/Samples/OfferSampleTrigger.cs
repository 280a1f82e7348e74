using System.Numerics;

namespace Tidemark.Game;

/// <summary>A square in the test level OfferGround. Each time the hero steps on it, a chest or a bag of coins appears.</summary>
public sealed class OfferSampleTrigger : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private OfferResourceType _type;
    [Authored] private UpgradeType _upgradeType = UpgradeType.None;

    protected override void OnBeginInteraction(ResourceCollector target) =>
        OfferResource.Create(_type, _upgradeType, Transform.Position + Vector3.UnitZ * 2, "sample");
}
