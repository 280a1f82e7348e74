namespace Tidemark.Game;

/// <summary>A blow of the king of the reef.</summary>
public sealed class CthulhuAttackFeedback : BossAttackFeedback;
