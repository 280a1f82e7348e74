namespace Tidemark.Game;

internal sealed class StorySample : IScreenSample
{
    // Shows the whole story at once, as it is seen before the last tap.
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
