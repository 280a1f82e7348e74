namespace Tidemark.Game;

/// <summary>Checks that the settings have a line for each enemy with a special attack. Without it the attack never comes.</summary>
internal sealed class SuperAttackCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { } settings)
            yield break;
        foreach (var type in Enum.GetValues<AIEnemyType>().Where(type => settings.GetEnemySuperAttackDescriptor(type) is null))
        {
            var foe = AIEnemyFactory.FindTemplate(content.Library, type)?.SceneObject;
            if (foe?.GetComponentInChildren<AISuperAttack>(includeInactive: true) is null)
                continue;
            var path = content.Trees.First(tree => tree.Root == foe).Path;
            var message = $"The special blow never comes: 'enemySuperAttacks' needs a line for {type}.";
            yield return content.ValuesOf<AIEnemy>("superAttackBehavior").FirstOrDefault(value => value.File == path)?.Mistake(message) ?? new ContentError(path, 1, 1, message);
        }
    }
}
