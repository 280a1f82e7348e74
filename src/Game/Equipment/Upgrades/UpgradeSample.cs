namespace Tidemark.Game;

internal sealed class UpgradeSample : IScreenSample
{
    public void Open()
    {
        var save = GameSaveData.Current;
        foreach (var type in (ReadOnlySpan<UpgradeType>)[UpgradeType.Axe, UpgradeType.Axe, UpgradeType.Pickaxe, UpgradeType.PlayerAttackPower])
            save.AddLevel(type);
        save.TutorialUpgradeType = UpgradeType.Axe;
        UpgradeScreen.Show(new UpgradeScreen.Parameters(GameSettings.Instance.GetUpgradeTypes(GameSaveData.LevelName)));
    }
}
