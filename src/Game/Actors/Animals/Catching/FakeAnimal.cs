namespace Tidemark.Game;

/// <summary>An animal in the hero's arms.</summary>
public sealed class FakeAnimal : TypedFactoryProduct<AIAnimalType>;
