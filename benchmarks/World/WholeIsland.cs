using Tidemark.Game;

namespace Tidemark.Benchmarks;

/// <summary>The first island as it is late in the game: all land raised, and everything built.</summary>
internal static class WholeIsland
{
    public static World Open(Platform? platform = null)
    {
        var content = new ContentLibrary(typeof(GameStart).Assembly);
        content.AddFolder(new Platform().ContentFolder);
        var world = new World(content, platform: platform);
        GameStart.Begin(GameSaveData.LevelName);
        world.RunUntil(() => Location.WasPlayerSpawned, 10);
        // The first round raises the land, the second one builds on it.
        for (var round = 0; round < 2; round++)
        {
            foreach (var site in world.FindAll<UnlockableByResource>(includeInactive: true))
            {
                site.SceneObject.SetActive(true);
                if (site.SceneObject.IsActiveInHierarchy)
                    site.Purchase();
            }
            world.Run(2);
        }
        return world;
    }
}
