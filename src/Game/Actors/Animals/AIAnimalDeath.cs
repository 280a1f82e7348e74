namespace Tidemark.Game;

/// <summary>The body of a fallen animal. Only the test level uses it: in the game, hunted animals leave no body.</summary>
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
