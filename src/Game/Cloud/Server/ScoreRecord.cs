namespace Tidemark.Game.Cloud;

/// <summary>A line of a leaderboard.</summary>
public sealed record ScoreRecord(string UserId, string UserName, long Score, long Rank);
