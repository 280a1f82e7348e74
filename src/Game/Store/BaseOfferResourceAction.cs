namespace Tidemark.Game;

/// <summary>What a chest does when the player opens it.</summary>
public abstract class BaseOfferResourceAction : Component
{
    public abstract void Initialize(UpgradeType upgradeType);
    public abstract void OnCollected();
}
