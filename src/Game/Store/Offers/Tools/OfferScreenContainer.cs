namespace Tidemark.Game;

/// <summary>The picture of one tool on the card that offers it.</summary>
public sealed class OfferScreenContainer : Component
{
    [Authored(IsMain = true)] private UpgradeType _upgradeType = UpgradeType.None;

    public UpgradeType UpgradeType => _upgradeType;
}
