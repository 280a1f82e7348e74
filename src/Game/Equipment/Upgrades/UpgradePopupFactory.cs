namespace Tidemark.Game;

public sealed class UpgradePopupFactory : Factory<UpgradePopupFactory, UpgradePopup>;
