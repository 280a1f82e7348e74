namespace Tidemark.Game;

/// <summary>A kind of animal.</summary>
public sealed class AnimalDescriptor : BaseAnimalDescriptor<AIAnimalType>;
