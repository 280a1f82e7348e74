namespace Tidemark.Game;

/// <summary>A place where an animal of its kind may appear.</summary>
public sealed class AnimalPoint : TypedMultyInstanceBehaviour<AIAnimalType, AnimalPoint>;
