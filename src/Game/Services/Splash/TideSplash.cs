namespace Tidemark.Game;

/// <summary>Replaces the splash when the game restarts with another save. The start is hidden by the tide, which also covers the picture between two levels.</summary>
internal sealed class TideSplash(GameHudManager hud) : IAppSplash
{
    // Bootstrap has covered the game already.
    public Task ShowAsync(CancellationToken token) => Task.CompletedTask;

    public Task HideAsync(CancellationToken token) => hud.HideTransitShadowAsync(token);
}
