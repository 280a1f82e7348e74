namespace Tidemark.Game;

/// <summary>Replaces the splash when the player goes on with another save. The tide covers the screen already, and falls when the game has started.</summary>
internal sealed class TideSplash(GameHudManager hud) : IAppSplash
{
    // The tide has covered the game since the first picture.
    public Task ShowAsync(CancellationToken token) => Task.CompletedTask;

    public Task HideAsync(CancellationToken token) => hud.HideTransitShadowAsync(token);
}
