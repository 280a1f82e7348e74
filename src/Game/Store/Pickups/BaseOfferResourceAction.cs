namespace Tidemark.Game;

/// <summary>What a chest does for the player who opens it.</summary>
public abstract class BaseOfferResourceAction : Component
{
    /// <param name="upgradeType">The tool that the chest offers, if any.</param>
    public abstract void Initialize(UpgradeType upgradeType);

    public abstract void OnCollected();

    /// <summary>Whether the player takes what he has found; null while he decides.</summary>
    public virtual bool? IsTaken => true;
}
