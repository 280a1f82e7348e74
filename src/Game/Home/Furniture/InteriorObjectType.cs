namespace Tidemark.Game;

/// <summary>The kinds of furniture.</summary>
public enum InteriorObjectType
{
    BigFurniture = 0,
    MiddleFurniture = 1,
    SmallFurniture = 2,
    Decore = 3,
    Wall = 4,
}
