namespace Tidemark.Game;

/// <summary>An animal that the hero carries.</summary>
/// <param name="ResourceType">As which receivers know it.</param>
/// <param name="AIAnimalType">Its kind.</param>
/// <param name="FakeAnimalScript">The figure in his arms; none in the sack.</param>
public sealed record CoughtAnimal(ResourceType ResourceType, AIAnimalType AIAnimalType, FakeAnimal? FakeAnimalScript);
