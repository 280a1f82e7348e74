namespace Tidemark.Game;

/// <summary>An animal that the hero carries.</summary>
/// <param name="ResourceType">The kind of goods that the animal is to the places that take it.</param>
/// <param name="AIAnimalType">The kind of animal.</param>
/// <param name="FakeAnimalScript">The figure in the hero's arms; null in the sack.</param>
public sealed record CoughtAnimal(ResourceType ResourceType, AIAnimalType AIAnimalType, FakeAnimal? FakeAnimalScript);
