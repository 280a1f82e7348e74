namespace Tidemark.Game;

internal sealed class HudSample : IScreenSample
{
    // The whole HUD instead of the wallet alone.
    public void Open()
    {
        var world = World.Current;
        _ = world.UnloadSceneAsync(world.ActiveScene);
        world.LoadScene("SampleHud");
        GameHudManager.Instance.ShowWallet();
    }
}
