namespace Tidemark.Game;

/// <summary>Knows which tools work wonders for a while.</summary>
public sealed class PlayerBoostController : Singleton<PlayerBoostController>
{
    /// <summary>Whether such a time runs for the tool. None does before offers exist.</summary>
    public bool HasActive(UpgradeType type) => false;
}
