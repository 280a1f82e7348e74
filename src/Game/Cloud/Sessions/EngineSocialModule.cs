namespace Tidemark.Game.Cloud;

/// <summary>Gives the player an id for cloud saves, see <see cref="SocialUser"/>. This happens when he signs in: the module does nothing at the start-up.</summary>
/// <param name="autoAuthenticatePredicate">Whether <see cref="RunGameCenterAsync"/> may give the player an id; null allows it.</param>
public sealed class EngineSocialModule(Func<bool>? autoAuthenticatePredicate) : IAppHostModule
{
    public void AttachToAppHostBuilder(IAppHostBuilder builder) { }

    public Task RunGooglePlayGamesAsync(IAppHost host, CancellationToken token) => Task.CompletedTask;

    public Task RunGameCenterAsync(IAppHost host, CancellationToken token) =>
        autoAuthenticatePredicate is null || autoAuthenticatePredicate() ? AuthenticateEngineSocialAsync(token) : Task.CompletedTask;

    /// <summary>Gives the player an id if he has none. <see cref="SocialUser.IsAuthenticated"/> tells afterwards whether it worked.</summary>
    public static async Task AuthenticateEngineSocialAsync(CancellationToken token)
    {
        var hasAnswered = false;
        SocialUser.Current.Authenticate(_ => hasAnswered = true);
        while (!hasAnswered)
            await World.Current.Tasks.NextFrame(token);
    }
}
