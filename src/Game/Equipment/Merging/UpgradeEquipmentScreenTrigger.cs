namespace Tidemark.Game;

/// <summary>The anvil at which equipment is merged.</summary>
public sealed class UpgradeEquipmentScreenTrigger : ScreenTrigger<ItemsUpgradeScreen, ItemsUpgradeScreen.Input>
{
    protected override ItemsUpgradeScreen.Input Parameters => new();
}
