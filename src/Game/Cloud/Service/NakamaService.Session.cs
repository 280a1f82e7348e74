namespace Tidemark.Game.Cloud;

// Who is signed in. A session is renewed before it ends; the player hears of it only when that fails.
public sealed partial class NakamaService
{
    private const string InvalidToken = "Auth token invalid";

    private NakamaServiceData _data = new();
    private ServerSession? _session;
    private bool _sessionReady;
    private TimeSpan _overlap;                              // of the present session

    /// <summary>A session can be used from now on.</summary>
    public event Action<AuthenticationMode>? UserAuthenticated;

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
        var session = await GetSessionAsync(token);
        if (session is not null)
        {
            try
            {
                await FetchAccountAsync(session, token);
            }
            catch (GameServerException refusal) when (refusal.Message == InvalidToken)
            {
                session = null;
            }
        }
        if (session is null)
        {
            session = await AuthenticateAsync(createAccount: true, token);
            if (session is null)
                return;
            Begin(session);
        }
        if (!_sessionReady)
            await InitializeSessionAsync(session, AuthenticationMode.Login, token);
    }

    /// <summary>Signs the player out, also when the server cannot be told.</summary>
    public async Task LogoutAsync(CancellationToken token)
    {
        if (_session is not { } session)
            return;
        Drop();
        _logger.LogInfo($"Close session: {session}");
        _data.Remove();
        _data = new NakamaServiceData();
        try
        {
            await _server!.LogoutAsync(session, token);
        }
        catch (Exception)
        {
            // Nothing is left of the session here, and it ends there by itself.
        }
    }

    /// <summary>The present session, renewed when its time is over. None when nobody is signed in; this never signs anybody in.</summary>
    public async Task<ServerSession?> GetSessionAsync(CancellationToken token)
    {
        if (_session is not { } session || !session.HasExpired(Now + _overlap))
            return _session;
        _logger.LogInfo("Session has expired.");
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
        return null;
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
            if (SessionReady || await GetSessionAsync(token) is not { } session || await TryInitializeSessionAsync(session, "initialize", token) || HasSession)
                return;
            // The server does not know the token any more.
            if (await AuthenticateAsync(createAccount: false, token) is not { } renewed)
                return;
            Begin(renewed);
            await TryInitializeSessionAsync(renewed, "re-initialize", token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            _logger.LogError(Describe(error));
        }
        catch (OperationCanceledException)
        {
            // The game ends.
        }
    }

    private async Task<bool> TryInitializeSessionAsync(ServerSession session, string what, CancellationToken token)
    {
        try
        {
            await InitializeSessionAsync(session, AuthenticationMode.RestoreSession, token);
            return true;
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            _logger.LogError($"Failed to {what} session.\n{Describe(error)}");
            return false;
        }
    }

    private async Task InitializeSessionAsync(ServerSession session, AuthenticationMode mode, CancellationToken token)
    {
        await FetchAccountAsync(session, token);
        await TryLinkAccountsAsync(session, token);
        // He may have signed out meanwhile.
        if (!HasSession)
            return;
        _sessionReady = true;
        UserAuthenticated?.Invoke(mode);
    }

    private async Task FetchAccountAsync(ServerSession session, CancellationToken token)
    {
        try
        {
            UserId = await _server!.FetchUserIdAsync(session, token);
        }
        catch (GameServerException refusal) when (refusal.Message == InvalidToken)
        {
            Drop();
            throw;
        }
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

    private async Task<ServerSession?> AuthenticateAsync(bool createAccount, CancellationToken token)
    {
        if (_server is null)
            return null;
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
            }
        }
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
        _overlap = TimeSpan.FromTicks(Math.Min(_tokenExpirationOverlap.Ticks, (session.ExpireTime - Now).Ticks / 2));
        _logger.LogInfo($"New session: {session}");
        (_data.AuthToken, _data.RefreshToken) = (session.AuthToken, session.RefreshToken);
        _data.Save(force: true);
    }

    private void Drop() => (_session, _sessionReady, UserId) = (null, false, null);

    private void LoadSessionFromData()
    {
        _overlap = _tokenExpirationOverlap;
        if (_data.AuthToken.Length == 0)
            return;
        try
        {
            _session = _server!.Restore(_data.AuthToken, _data.RefreshToken);
            _logger.LogInfo($"Loaded session: {_session}");
        }
        catch (FormatException error)
        {
            _logger.LogWarning(error.Message);
        }
    }

    private static string Describe(Exception error) => $"{error.GetType().Name}: {error.Message}";
}
