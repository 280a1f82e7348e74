namespace Tidemark.Game.Cloud;

public sealed partial class NakamaService
{
    public async Task WriteLeaderboardRecordAsync(string leaderboardId, long score, ScoreOperator operation, CancellationToken token) =>
        await _server!.WriteScoreAsync(await GetRequiredSessionAsync(token), leaderboardId, score, operation, token);

    /// <param name="cursor">That of the page before; none for the first.</param>
    public async Task<ScorePage> ListLeaderboardRecordsAsync(string leaderboardId, int limit, string? cursor, CancellationToken token) =>
        await _server!.ListScoresAsync(await GetRequiredSessionAsync(token), leaderboardId, limit, cursor, token);

    /// <summary>Those above and below the player.</summary>
    public async Task<ScorePage> ListLeaderboardRecordsAroundOwnerAsync(string leaderboardId, int limit, CancellationToken token) =>
        await _server!.ListScoresAroundUserAsync(await GetRequiredSessionAsync(token), leaderboardId, limit, token);
}
