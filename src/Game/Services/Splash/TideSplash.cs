namespace Tidemark.Game;

/// <summary>Used instead of the splash when the game restarts with another save. It then starts behind the tide, the cover that is also seen between two levels.</summary>
internal sealed class TideSplash(GameHudManager hud) : IAppSplash
{
    // Bootstrap has covered the game already.
    public Task ShowAsync(CancellationToken token) => Task.CompletedTask;

    public Task HideAsync(CancellationToken token) => hud.HideTransitShadowAsync(token);
}
