namespace Tidemark.Game.Cloud;

public sealed partial class NakamaService
{
    public async Task WriteLeaderboardRecordAsync(string leaderboardId, long score, ScoreOperator operation, CancellationToken token) =>
        await TellAsync(await GetRequiredSessionAsync(token), session => _server!.WriteScoreAsync(session, leaderboardId, score, operation, token), token);

    /// <param name="cursor">The cursor of the page before; null for the first page.</param>
    public async Task<ScorePage> ListLeaderboardRecordsAsync(string leaderboardId, int limit, string? cursor, CancellationToken token) =>
        await AskAsync(await GetRequiredSessionAsync(token), session => _server!.ListScoresAsync(session, leaderboardId, limit, cursor, token), token);

    /// <summary>The player's own score, with those above and below it.</summary>
    public async Task<ScorePage> ListLeaderboardRecordsAroundOwnerAsync(string leaderboardId, int limit, CancellationToken token) =>
        await AskAsync(await GetRequiredSessionAsync(token), session => _server!.ListScoresAroundUserAsync(session, leaderboardId, limit, token), token);
}
