namespace Tidemark.Game;

/// <summary>An animal in the hero's arms. It kicks, and that is all it can do.</summary>
public sealed class FakeAnimal : TypedFactoryProduct<AIAnimalType>;
