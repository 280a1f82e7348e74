namespace Tidemark.Game;

/// <summary>The three upgrades of a gem mine.</summary>
public enum UpgradeMineType
{
    None = -1,
    Production = 0,
    Speed = 1,
    Capacity = 2,
}
