using System.Runtime.ExceptionServices;

namespace Tidemark.Game.Cloud;

// Renews the session. If the connection fails, the player stays signed in, and the next request tries again.
public sealed partial class NakamaService
{
    private const string InvalidToken = "Auth token invalid";

    private DateTime _renewTime;

    /// <summary>Sends a request. If the server has ended the session, tries once more with a new one.</summary>
    private async Task<T> AskAsync<T>(ServerSession session, Func<ServerSession, Task<T>> request, CancellationToken token)
    {
        // A long upload may need a newer session than the one with which it began.
        var present = await GetSessionAsync(token) is { } latest && latest.UserId == session.UserId ? latest : session;
        try
        {
            return await request(present);
        }
        catch (GameServerException refusal) when (refusal.Message == InvalidToken)
        {
            var renewed = _session == present ? await RenewAsync(present, token) : _session;
            if (renewed?.UserId != session.UserId)
                throw;
            return await request(renewed);
        }
    }

    private Task TellAsync(ServerSession session, Func<ServerSession, Task> request, CancellationToken token) => AskAsync(session, async present =>
    {
        await request(present);
        return true;
    }, token);

    /// <returns>The session to go on with; null when the player is no longer signed in.</returns>
    private async Task<ServerSession?> RenewAsync(ServerSession session, CancellationToken token)
    {
        var renewed = await TryRefreshSessionAsync(session, token) ?? await AuthenticateAsync(createAccount: false, token);
        // The player may have signed out meanwhile, or another request has renewed the session.
        if (_session != session)
            return _session;
        if (renewed is not null)
        {
            Begin(renewed);
            return renewed;
        }
        Drop();
        _logger.LogWarning("No available session.");
        UserRefused?.Invoke();
        return null;
    }

    private async Task<ServerSession?> TryRefreshSessionAsync(ServerSession session, CancellationToken token)
    {
        if (!session.CanBeRefreshed(Now))
            return null;
        _logger.LogInfo("Attempt to refresh the existing session.");
        try
        {
            return await _server!.RefreshAsync(session, token);
        }
        catch (GameServerException)
        {
            _logger.LogInfo("Couldn't refresh the session so reauthenticate.");
            return null;
        }
    }

    /// <returns>Null when the player has no id that the server accepts.</returns>
    private async Task<ServerSession?> AuthenticateAsync(bool createAccount, CancellationToken token)
    {
        if (_server is null)
            return null;
        Exception? trouble = null;
        foreach (var authenticator in _authenticators)
        {
            try
            {
                if (await authenticator.AuthenticateAsync(_server, _data, _logger, createAccount, token) is { } session)
                    return session;
            }
            catch (Exception error) when (!token.IsCancellationRequested)
            {
                _logger.LogError("Failed to authenticate.\n" + Describe(error));
                if (error is not GameServerException)
                    trouble = error;
            }
        }
        // Null would mean that the server refuses the player.
        if (trouble is not null)
            ExceptionDispatchInfo.Throw(trouble);
        return null;
    }

    private void Begin(ServerSession session)
    {
        _session = session;
        // A short session is renewed when half of its time is over, as some servers end a session after a minute.
        var left = session.ExpireTime - Now;
        // If the session seems to be over at once, the player's clock is wrong. Then the session is used until the server refuses it.
        _renewTime = left > TimeSpan.Zero ? session.ExpireTime - TimeSpan.FromTicks(Math.Min(_tokenExpirationOverlap.Ticks, left.Ticks / 2)) : DateTime.MaxValue;
        _logger.LogInfo($"New session: {session}");
        (_data.AuthToken, _data.RefreshToken) = (session.AuthToken, session.RefreshToken);
        _data.Save(force: true);
    }

    private void LoadSessionFromData()
    {
        if (_data.AuthToken.Length == 0)
            return;
        try
        {
            _session = _server!.Restore(_data.AuthToken, _data.RefreshToken);
            _renewTime = _session.ExpireTime - _tokenExpirationOverlap;
            _logger.LogInfo($"Loaded session: {_session}");
        }
        catch (FormatException error)
        {
            _logger.LogWarning(error.Message);
            return;
        }
        if (_authenticators.All(authenticator => authenticator.IsSamePlayer(_data)))
            return;
        // The player's id has changed since the session was opened. So the session is not renewed: the next request signs in with the new id.
        _logger.LogInfo("The session belongs to another player.");
        (_session, _renewTime) = (_session with { RefreshToken = "" }, DateTime.MinValue);
    }
}
