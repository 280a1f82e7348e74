namespace Tidemark.Game;

/// <summary>How an animal is caught.</summary>
public enum CatchingType
{
    None = 0,
    SingleAnimal = 1,
    AnimalSack = 2,
}
