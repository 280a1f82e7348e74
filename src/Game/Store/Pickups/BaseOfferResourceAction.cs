namespace Tidemark.Game;

/// <summary>What a chest does for the player who opens it.</summary>
public abstract class BaseOfferResourceAction : Component
{
    /// <summary>A new chest has jumped out.</summary>
    /// <param name="upgradeType">The tool that it is about, if it is about one.</param>
    public abstract void Initialize(UpgradeType upgradeType);

    public abstract void OnCollected();

    /// <summary>Whether the player takes what he has found; null while he thinks about it.</summary>
    public virtual bool? IsTaken => true;
}
