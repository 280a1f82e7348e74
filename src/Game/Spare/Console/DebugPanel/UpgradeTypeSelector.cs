namespace Tidemark.Game;

public sealed class UpgradeTypeSelector : UIEnumSelector<UpgradeType>;
