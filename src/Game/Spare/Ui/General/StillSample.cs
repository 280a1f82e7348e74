namespace Tidemark.Game;

internal sealed class StillSample : IScreenSample
{
    public void Open()
    {
        var world = World.Current;
        var scene = world.LoadScene("SampleStill");
        var still = scene.GetComponent<PausedGameScreen>(includeInactive: true)!;
        still.Enable(true);
        scene.GetComponent<LoomButton>()!.OnClick += () =>
        {
            still.Enable(false);
            _ = world.UnloadSceneAsync(scene);
        };
    }
}
