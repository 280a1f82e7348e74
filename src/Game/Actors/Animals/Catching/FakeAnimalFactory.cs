namespace Tidemark.Game;

/// <summary>Hands out animals to be carried.</summary>
public sealed class FakeAnimalFactory : TypedFactory<FakeAnimalFactory, FakeAnimal, AIAnimalType>;
