namespace Tidemark.Game;

/// <summary>A place where animals of one kind may appear.</summary>
public sealed class AnimalPoint : TypedMultyInstanceBehaviour<AIAnimalType, AnimalPoint>;
