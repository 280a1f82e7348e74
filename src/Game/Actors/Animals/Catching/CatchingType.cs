namespace Tidemark.Game;

/// <summary>How the hero takes animals along: a single one in his arms, or several in a sack.</summary>
public enum CatchingType
{
    None = 0,
    SingleAnimal = 1,
    AnimalSack = 2,
}
