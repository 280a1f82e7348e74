namespace Tidemark.Game;

/// <summary>The mat at the library's door.</summary>
public sealed class GemsMineUpgradeScreenTrigger : ScreenTrigger<GemsMineUpgradeScreen>;
