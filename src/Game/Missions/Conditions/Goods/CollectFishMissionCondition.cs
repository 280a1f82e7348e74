namespace Tidemark.Game;

/// <summary>Asks for fish of any kind.</summary>
public sealed class CollectFishMissionCondition : CollectResourceSetMissionCondition;
