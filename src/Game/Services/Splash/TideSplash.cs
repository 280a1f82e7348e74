namespace Tidemark.Game;

/// <summary>What a player sees instead of a splash when he goes on with another save: the tide, which now uncovers his island.</summary>
internal sealed class TideSplash(GameHudManager hud) : IAppSplash
{
    // It has covered the game since the first picture.
    public Task ShowAsync(CancellationToken token) => Task.CompletedTask;

    public Task HideAsync(CancellationToken token) => hud.HideTransitShadowAsync(token);
}
