namespace Tidemark.Game;

/// <summary>A fallen animal. Hunted animals leave no body, only what the hero gets from them.</summary>
public sealed class AIAnimalDeath : AIBaseDeath<AIAnimalType>
{
    /// <param name="fast">The animal lies there at once, without falling.</param>
    public static AIAnimalDeath Create(AIAnimalType type, Transform pose, bool fast)
    {
        var body = AIAnimalDeathFactory.Instance.Create(type);
        body.Initialize(pose, fast);
        return body;
    }
}
