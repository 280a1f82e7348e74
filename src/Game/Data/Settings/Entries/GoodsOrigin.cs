namespace Tidemark.Game;

/// <summary>Where goods are found or made.</summary>
public enum GoodsOrigin
{
    None,
    Homeshore,
    DistantIslands,
    Underground,
}
