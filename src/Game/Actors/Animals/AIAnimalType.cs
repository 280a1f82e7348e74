namespace Tidemark.Game;

/// <summary>The animals that can be hunted or kept. Saved by name.</summary>
public enum AIAnimalType
{
    Boar = 0,
    Sheep = 1,
    Chicken = 2,
    Alpaca = 3,
    BlackChicken = 4,
    WildBoar = 5,
}
