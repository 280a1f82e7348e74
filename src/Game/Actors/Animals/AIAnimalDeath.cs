namespace Tidemark.Game;

/// <summary>A fallen animal. Those that the hero hunts leave only what he gets from them.</summary>
public sealed class AIAnimalDeath : AIBaseDeath<AIAnimalType>
{
    /// <param name="fast">It lies there at once.</param>
    public static AIAnimalDeath Create(AIAnimalType type, Transform pose, bool fast)
    {
        var body = AIAnimalDeathFactory.Instance.Create(type);
        body.Initialize(pose, fast);
        return body;
    }
}
