namespace Tidemark.Game;

/// <summary>Hides the start of the game behind the tide, when the player goes on with another save.</summary>
internal sealed class TideSplash(GameHudManager hud) : IAppSplash
{
    // The tide has covered the game since the first picture.
    public Task ShowAsync(CancellationToken token) => Task.CompletedTask;

    public Task HideAsync(CancellationToken token) => hud.HideTransitShadowAsync(token);
}
