namespace Tidemark.Game;

public enum BirdType
{
    Default = 0,
}
