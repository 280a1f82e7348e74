namespace Tidemark.Game;

/// <summary>The birds.</summary>
public enum BirdType
{
    Default = 0,
}
