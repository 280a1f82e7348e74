namespace Tidemark.Game;

/// <summary>Knows which tools work wonders for a while.</summary>
public sealed class PlayerBoostController : Singleton<PlayerBoostController>
{
    /// <summary>A tool works wonders for so many seconds. None does before offers exist.</summary>
    public event Action<UpgradeType, float>? OfferCreated { add { } remove { } }

    public event Action<UpgradeType>? OfferExpired { add { } remove { } }

    /// <summary>Whether such a time runs for the tool. None does before offers exist.</summary>
    public bool HasActive(UpgradeType type) => false;
}
