using System.Text.RegularExpressions;

namespace Tidemark.Game;

/// <summary>Checks that the settings describe each kind of enemy, animal, goods and so on.</summary>
internal sealed class KindsCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { } settings)
            return [];
        return
        [
            .. Expect<AIEnemyType>("enemies", settings.GetEnemyDescriptor),
            .. Expect<AIAnimalType>("animals", settings.GetAnimalDescriptor),
            .. Expect<DungeonTrapType>("traps", settings.GetDangeonTrapDescriptor),
            .. Expect<GrenadeType>("grenades", settings.GetGrenadeDescriptor),
            .. Expect<FishResourceType>("fishCountSettings", settings.GetFishCountSettings),
            .. Expect<AIResourceCollectorType>("aiResourceCollectorSettings", settings.GetResourceCollectorSettings),
            .. Expect<UpgradeType>("upgradeEconomyDescriptors", settings.GetUpgradeEconomyDescriptor),
            .. Expect<UpgradeType>("upgradeContentDescriptors", settings.GetUpgradeContentDescriptor),
            .. Expect<ResourceType>("goods", settings.GetResourceDescription),
            .. Expect<StatType>("boostTypeDescriptor", settings.GetBoostTypeDescriptor),
        ];

        IEnumerable<ContentError> Expect<T>(string list, Func<T, object?> find) where T : struct, Enum
        {
            var missing = Enum.GetValues<T>().Where(kind => find(kind) is null).Select(kind => $"{kind}").Where(kind => kind is not ("None" or "Count" or "UnemployedCollector"));
            return missing.Select(kind => At(list, $"'{list}' needs a line for {kind}."));
        }

        ContentError At(string list, string message)
        {
            foreach (var (path, text) in content.Files.Where(file => Path.GetFileName(file.Path).StartsWith(nameof(GameSettings), StringComparison.Ordinal)))
            {
                if (Regex.Match(text, $@"\b{list}:") is { Success: true } found)
                    return ContentError.At(path, text, found.Index, message);
            }
            return new ContentError(nameof(GameSettings), 1, 1, message);
        }
    }
}
