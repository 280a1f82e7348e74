namespace Tidemark.Game;

internal sealed class StorySample : IScreenSample
{
    // The whole story at once, as it is seen after the last tap.
    public void Open()
    {
        StartReverieScreen.ShowIfRequired("Level");
        var world = World.Current;
        for (var bubble = 0; bubble < 3; bubble++)
        {
            world.Run(0.9f);
            UIScreenLayout.FindScreen<StartReverieScreen>()!.Next();
        }
    }
}
