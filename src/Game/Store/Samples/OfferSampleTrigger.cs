using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a chest jump out whenever the hero steps here, to try its offer.</summary>
public sealed class OfferSampleTrigger : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private OfferResourceType _type;
    [Authored] private UpgradeType _upgradeType = UpgradeType.None;

    protected override void OnBeginInteraction(ResourceCollector target) =>
        OfferResource.Create(_type, _upgradeType, Transform.Position + Vector3.UnitZ * 2, "sample");
}
