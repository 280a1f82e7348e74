namespace Tidemark.Game.Cloud;

// The session of the player who is signed in.
public sealed partial class NakamaService
{
    private const float MostLogoutTime = 2;                 // seconds

    private NakamaServiceData _data = new();
    private ServerSession? _session;
    private bool _sessionReady;

    /// <summary>Raised when the server has confirmed who the player is.</summary>
    public event Action<AuthenticationMode>? UserAuthenticated;

    /// <summary>Raised when the player's session has ended and cannot be renewed. Then he is signed out.</summary>
    public event Action? UserRefused;

    public bool HasSession => _session is not null;

    /// <summary>Whether the server has confirmed the session.</summary>
    public bool SessionReady => HasSession && _sessionReady;

    /// <summary>The id of the user; null before the server has told it.</summary>
    public string? UserId { get; private set; }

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
            // The server no longer accepts the old session, so the player signs in anew.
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

    /// <summary>Whether the server has an account for this player id. This signs nobody in.</summary>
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

    /// <summary>Lets the server confirm the session, if it has not done so yet. A player who is signed out stays signed out.</summary>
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

    /// <summary>Signs the player out, even if the server does not answer.</summary>
    public Task LogoutAsync(CancellationToken token)
    {
        if (_session is not { } session)
            return Task.CompletedTask;
        Drop();
        _logger.LogInfo($"Close session: {session}");
        _data.Remove();
        _data = new NakamaServiceData();
        // If the server does not get this request, the session ends there by itself later.
        return Task.WhenAny(_server!.LogoutAsync(session, token), _world.Tasks.Delay(MostLogoutTime, token));
    }

    /// <summary>The present session, renewed if necessary; null when nobody is signed in.</summary>
    public async Task<ServerSession?> GetSessionAsync(CancellationToken token)
    {
        if (_session is not { } session || Now < _renewTime)
            return _session;
        _logger.LogInfo("Session has expired.");
        return await RenewAsync(session, token);
    }

    /// <exception cref="InvalidSessionException">Nobody is signed in.</exception>
    public async Task<ServerSession> GetRequiredSessionAsync(CancellationToken token) => await GetSessionAsync(token) ?? throw new InvalidSessionException("No active session.");

    /// <summary>Connects all ids of the player with his account, so that each of them leads to the same saves.</summary>
    public async Task TryLinkAccountsAsync(CancellationToken token)
    {
        if (await GetSessionAsync(token) is { } session)
            await TryLinkAccountsAsync(session, token);
    }

    /// <summary>Waits for a network, then goes on with the session of the last run.</summary>
    private async Task AutoConnectAsync(CancellationToken token)
    {
        while (!_hasNetwork())
            await _world.Tasks.Delay(NetworkPeriod, token);
        await ReconnectAsync(token);
    }

    private async Task InitializeSessionAsync(AuthenticationMode mode, CancellationToken token)
    {
        var session = await GetRequiredSessionAsync(token);
        await FetchAccountAsync(session, token);
        await TryLinkAccountsAsync(_session ?? session, token);
        // The player may have signed out meanwhile, or another sign-in was faster.
        if (!HasSession || _sessionReady)
            return;
        _sessionReady = true;
        UserAuthenticated?.Invoke(mode);
    }

    private async Task FetchAccountAsync(ServerSession session, CancellationToken token) =>
        UserId = await AskAsync(session, present => _server!.FetchUserIdAsync(present, token), token);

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

    private void Drop() => (_session, _sessionReady, UserId) = (null, false, null);

    private static string Describe(Exception error) => $"{error.GetType().Name}: {error.Message}";
}
