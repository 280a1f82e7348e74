namespace Tidemark.Game;

/// <summary>The sign over a workshop. It shows an upgrade that the hero can afford, and is hidden if there is none. While a mission asks for an upgrade, only that one counts.</summary>
public sealed class WorkshopSign : Component
{
    private const float LookTime = 0.5f;            // seconds between two checks of what the hero can afford

    [Authored] private SceneObject _card = null!;
    [Authored] private Image _picture = null!;

    protected override void OnEnabled() => StartRoutine(Watch());

    private static IUpgradeDescriptor? FindAffordable(GameSaveData save)
    {
        foreach (var type in GameSettings.Instance.GetUpgradeTypes(save.LastIslandLocation))
        {
            if (save.TutorialUpgradeType is var asked && asked != UpgradeType.None && asked != type)
                continue;
            var upgrade = GameSettings.Instance.GetUpgradeDescriptor(type);
            if (UpgradeElement.IsAvailable(upgrade) && upgrade.GetNextLevelPrice() <= save.GetMoney())
                return upgrade;
        }
        return null;
    }

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            var upgrade = FindAffordable(GameSaveData.Current);
            _card.SetActive(upgrade is not null);
            _picture.Sprite = upgrade?.Icon ?? _picture.Sprite;
            yield return Wait.Seconds(LookTime);
        }
    }
}
