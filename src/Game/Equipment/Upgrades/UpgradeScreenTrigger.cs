namespace Tidemark.Game;

/// <summary>The place at which the hero improves his things.</summary>
public sealed class UpgradeScreenTrigger : ScreenTrigger<UpgradeScreen, UpgradeScreen.Parameters>
{
    [Authored] private Sprite? _picture;            // the picture of the building, unless it is the workshop of the first island

    protected override UpgradeScreen.Parameters Parameters => new(GameSettings.Instance.GetUpgradeTypes(GameSaveData.Current.LastIslandLocation), _picture);
}
