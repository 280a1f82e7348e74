namespace Tidemark.Game;

/// <summary>The place at which the hero improves his things.</summary>
public sealed class UpgradeScreenTrigger : ScreenTrigger<UpgradeScreen, UpgradeScreen.Parameters>
{
    protected override UpgradeScreen.Parameters Parameters => new(GameSettings.Instance.GetUpgradeTypes(GameSaveData.Current.LastIslandLocation));
}
