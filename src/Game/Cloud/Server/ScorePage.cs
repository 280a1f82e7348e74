namespace Tidemark.Game.Cloud;

/// <param name="Cursor">Leads to the next page; empty on the last one.</param>
public sealed record ScorePage(IReadOnlyList<ScoreRecord> Records, string Cursor);
