namespace Tidemark.Game;

public sealed class UpgradeControlButtonFactory : Factory<UpgradeControlButtonFactory, UpgradeControlButton>;
