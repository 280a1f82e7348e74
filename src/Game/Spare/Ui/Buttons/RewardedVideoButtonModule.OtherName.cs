namespace Tidemark.Game;

/// <summary>The same module by the other name that scenes may use.</summary>
public sealed class RewardedVideoLoomButtonModule : RewardedVideoButtonModule;
