namespace Tidemark.Game.Cloud;

/// <summary>Signs the player in as <see cref="SocialUser"/>.</summary>
/// <param name="autoAuthenticatePredicate">Whether <see cref="RunGameCenterAsync"/> may sign the player in; null allows it.</param>
public sealed class EngineSocialModule(Func<bool>? autoAuthenticatePredicate) : IAppHostModule
{
    public void AttachToAppHostBuilder(IAppHostBuilder builder) { }

    public Task RunGooglePlayGamesAsync(IAppHost host, CancellationToken token) => Task.CompletedTask;

    public Task RunGameCenterAsync(IAppHost host, CancellationToken token) =>
        autoAuthenticatePredicate is null || autoAuthenticatePredicate() ? AuthenticateEngineSocialAsync(token) : Task.CompletedTask;

    /// <summary>Signs the player in. <see cref="SocialUser.IsAuthenticated"/> tells afterwards whether it worked.</summary>
    public static async Task AuthenticateEngineSocialAsync(CancellationToken token)
    {
        var hasAnswered = false;
        SocialUser.Current.Authenticate(_ => hasAnswered = true);
        while (!hasAnswered)
            await World.Current.Tasks.NextFrame(token);
    }
}
