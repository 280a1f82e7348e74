namespace Tidemark.Game;

/// <summary>The three tracks on which a gem mine grows.</summary>
public enum UpgradeMineType
{
    None = -1,
    Production = 0,
    Speed = 1,
    Capacity = 2,
}
