namespace Tidemark.Game;

/// <summary>Hands out animals, wild and tame.</summary>
public sealed class AIAnimalFactory : TypedFactory<AIAnimalFactory, AIBaseAnimal, AIAnimalType>;
