namespace Tidemark.Game;

/// <summary>Finds upgrades that cost next to nothing.</summary>
internal sealed class UpgradePriceCheck : IContentCheck
{
    private const int Levels = 9, LeastPrice = 10;

    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { } settings)
            return [];
        var written = content.ValuesOf<UpgradeEconomyDescriptor>("upgradeType").ToArray();
        return from upgrade in settings.GetUpgradeEconomyDescriptors()
               let cheap = Enumerable.Range(upgrade.InitialLevel + 1, Levels).FirstOrDefault(level => level > 1 && upgrade.GetPrice(level) < LeastPrice)
               where cheap > 0
               let line = Array.Find(written, value => value.Text == $"{upgrade.UpgradeType}")
               let message = $"{upgrade.UpgradeType} costs only {upgrade.GetPrice(cheap)} at level {cheap}."
               select line?.Mistake(message) ?? new ContentError(nameof(GameSettings), 1, 1, message);
    }
}
