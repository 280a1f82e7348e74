namespace Tidemark.Game;

/// <summary>An animal that the hero carries.</summary>
/// <param name="ResourceType">The animal as a kind of goods, as farms store it.</param>
/// <param name="FakeAnimalScript">The figure in the hero's arms; null in the sack.</param>
public sealed record CoughtAnimal(ResourceType ResourceType, AIAnimalType AIAnimalType, FakeAnimal? FakeAnimalScript);
