namespace Tidemark.Game;

/// <summary>Hands out animals, wild and tame. Each kind has a prefab named after it.</summary>
public sealed class AIAnimalFactory : TypedFactory<AIAnimalFactory, AIBaseAnimal, AIAnimalType>
{
    protected override AIBaseAnimal? MakeTemplate(AIAnimalType type) => FindTemplate(World.Content, type);

    internal static AIBaseAnimal? FindTemplate(ContentLibrary content, AIAnimalType type) => content.FindPrefab($"{type}Animal")?.GetComponent<AIBaseAnimal>();
}
