using Tidemark.Game;

namespace Tidemark.Benchmarks;

/// <summary>From the start of the program until a new player's hero stands on the beach, but for pictures and sounds.</summary>
public sealed class FirstSteps : Benchmark
{
    public override void Run(Table table)
    {
        var folder = Directory.CreateTempSubdirectory("tidemark-").FullName;
        World? world = null;
        table.MeasureFirst("start the game", () =>
        {
            var content = new ContentLibrary(typeof(GameStart).Assembly);
            content.AddFolder(new Platform().ContentFolder);
            world = new World(content, platform: new Platform { DataFolder = folder });
            GameStart.Begin(GameSaveData.LevelName);
            world.RunUntil(() => Location.WasPlayerSpawned, 10);
        }, atMost: 2500);
        world?.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
