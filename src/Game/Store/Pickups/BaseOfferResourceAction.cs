namespace Tidemark.Game;

/// <summary>What a chest does for the player who opens it.</summary>
public abstract class BaseOfferResourceAction : Component
{
    /// <summary>A new chest has jumped out.</summary>
    /// <param name="upgradeType">The tool that it is about, if it is about one.</param>
    public abstract void Initialize(UpgradeType upgradeType);

    public abstract void OnCollected();
}
