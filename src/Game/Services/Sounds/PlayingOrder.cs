namespace Tidemark.Game;

/// <summary>The order in which a list of music is played.</summary>
public enum PlayingOrder
{
    Default = 0,
    Random = 1,
    Shuffle = 2,
}
