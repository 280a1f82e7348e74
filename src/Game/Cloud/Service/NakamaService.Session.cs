using System.Runtime.ExceptionServices;

namespace Tidemark.Game.Cloud;

// Who is signed in. A session is renewed before it ends, and again when the server does not know it any more. It is given up only
// when the server itself refuses: as long as nobody answers the player stays signed in, and the next request tries again.
public sealed partial class NakamaService
{
    private const string InvalidToken = "Auth token invalid";
    private const float MostLogoutTime = 2;                 // seconds

    private NakamaServiceData _data = new();
    private ServerSession? _session;
    private bool _sessionReady;
    private DateTime _renewTime;                            // of the present session

    /// <summary>A session can be used from now on.</summary>
    public event Action<AuthenticationMode>? UserAuthenticated;

    /// <summary>The server does not know the player any more, so he is signed out.</summary>
    public event Action? UserRefused;

    public bool HasSession => _session is not null;

    /// <summary>Whether the server has confirmed the session.</summary>
    public bool SessionReady => HasSession && _sessionReady;

    /// <summary>None before the server has told it.</summary>
    public string? UserId { get; private set; }

    /// <summary>Ends when the disk has the session.</summary>
    internal Task SessionWriting => _data.Writing;

    /// <summary>Signs the player in, with a new account if he has none. <see cref="SessionReady"/> tells afterwards whether it worked.</summary>
    public async Task LoginAsync(CancellationToken token)
    {
        try
        {
            if (await GetSessionAsync(token) is { } session)
                await FetchAccountAsync(session, token);
        }
        catch (GameServerException) when (!HasSession)
        {
            // The account of the last time is gone.
        }
        if (!HasSession)
        {
            if (await AuthenticateAsync(createAccount: true, token) is not { } session)
                return;
            Begin(session);
        }
        if (!_sessionReady)
            await InitializeSessionAsync(AuthenticationMode.Login, token);
    }

    /// <summary>Whether a custom id has an account. This signs nobody in.</summary>
    public async Task<bool> HasAccountAsync(string customId, CancellationToken token)
    {
        try
        {
            return _server is not null && await _server.AuthenticateCustomAsync(customId, create: false, token) is not null;
        }
        catch (GameServerException refusal) when (refusal.IsUnknown)
        {
            return false;
        }
    }

    /// <summary>Goes on with a session that the server has not confirmed yet, if there is one. This never signs anybody in.</summary>
    public async Task ReconnectAsync(CancellationToken token)
    {
        try
        {
            if (!SessionReady && await GetSessionAsync(token) is not null)
                await InitializeSessionAsync(AuthenticationMode.RestoreSession, token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            _logger.LogError("Failed to initialize session.\n" + Describe(error));
        }
    }

    /// <summary>Signs the player out, also when the server cannot be told. He waits for a slow one for some seconds at most.</summary>
    public Task LogoutAsync(CancellationToken token)
    {
        if (_session is not { } session)
            return Task.CompletedTask;
        Drop();
        _logger.LogInfo($"Close session: {session}");
        _data.Remove();
        _data = new NakamaServiceData();
        // Nothing is left of the session here, and it ends there by itself.
        return Task.WhenAny(_server!.LogoutAsync(session, token), _world.Tasks.Delay(MostLogoutTime, token));
    }

    /// <summary>The present session, renewed when its time is over. None when nobody is signed in; this never signs anybody in.</summary>
    public async Task<ServerSession?> GetSessionAsync(CancellationToken token)
    {
        if (_session is not { } session || Now < _renewTime)
            return _session;
        _logger.LogInfo("Session has expired.");
        return await RenewAsync(session, token);
    }

    /// <exception cref="InvalidSessionException">Nobody is signed in.</exception>
    public async Task<ServerSession> GetRequiredSessionAsync(CancellationToken token) => await GetSessionAsync(token) ?? throw new InvalidSessionException("No active session.");

    /// <summary>Ties every identity of the player to his account.</summary>
    public async Task TryLinkAccountsAsync(CancellationToken token)
    {
        if (await GetSessionAsync(token) is { } session)
            await TryLinkAccountsAsync(session, token);
    }

    /// <summary>Goes on with the session of the last run, as soon as there is a network. A first sign-in is the player's own decision.</summary>
    private async Task AutoConnectAsync(CancellationToken token)
    {
        try
        {
            while (!_hasNetwork())
                await _world.Tasks.Delay(NetworkPeriod, token);
            await ReconnectAsync(token);
        }
        catch (OperationCanceledException)
        {
            // The game ends.
        }
    }

    /// <summary>Asks in the name of a session. The server may end one earlier than the player's clock says, so it is renewed once.</summary>
    private async Task<T> AskAsync<T>(ServerSession session, Func<ServerSession, Task<T>> request, CancellationToken token)
    {
        // A long upload outlives the session that it began with.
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

    private async Task InitializeSessionAsync(AuthenticationMode mode, CancellationToken token)
    {
        var session = await GetRequiredSessionAsync(token);
        await FetchAccountAsync(session, token);
        await TryLinkAccountsAsync(_session ?? session, token);
        // He may have signed out meanwhile, or somebody else was faster.
        if (!HasSession || _sessionReady)
            return;
        _sessionReady = true;
        UserAuthenticated?.Invoke(mode);
    }

    private async Task FetchAccountAsync(ServerSession session, CancellationToken token) =>
        UserId = await AskAsync(session, present => _server!.FetchUserIdAsync(present, token), token);

    /// <returns>None when the server refuses.</returns>
    private async Task<ServerSession?> RenewAsync(ServerSession session, CancellationToken token)
    {
        var renewed = await TryRefreshSessionAsync(session, token) ?? await AuthenticateAsync(createAccount: false, token);
        // He may have signed out meanwhile.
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

    /// <returns>None when the server refuses.</returns>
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
        // Who could not be asked has not refused.
        if (trouble is not null)
            ExceptionDispatchInfo.Throw(trouble);
        return null;
    }

    private async Task TryLinkAccountsAsync(ServerSession session, CancellationToken token)
    {
        foreach (var authenticator in _authenticators)
        {
            try
            {
                await authenticator.LinkAsync(_server!, session, _data, _logger, token);
            }
            catch (Exception error) when (!token.IsCancellationRequested)
            {
                _logger.LogError("Failed to link.\n" + Describe(error));
            }
        }
    }

    private void Begin(ServerSession session)
    {
        _session = session;
        // Some servers give a session only a minute. It would be renewed for each request.
        var left = session.ExpireTime - Now;
        // One that is over as it begins shows a clock that runs ahead. The server will say when it ends.
        _renewTime = left > TimeSpan.Zero ? session.ExpireTime - TimeSpan.FromTicks(Math.Min(_tokenExpirationOverlap.Ticks, left.Ticks / 2)) : DateTime.MaxValue;
        _logger.LogInfo($"New session: {session}");
        (_data.AuthToken, _data.RefreshToken) = (session.AuthToken, session.RefreshToken);
        _data.Save(force: true);
    }

    private void Drop() => (_session, _sessionReady, UserId) = (null, false, null);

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
        // Somebody has brought another id. The old session must not be used again, only the id can open a new one.
        _logger.LogInfo("The session belongs to another player.");
        (_session, _renewTime) = (_session with { RefreshToken = "" }, DateTime.MinValue);
    }

    private static string Describe(Exception error) => $"{error.GetType().Name}: {error.Message}";
}
