using Newtonsoft.Json;
using Tidemark.Game;

namespace Tidemark.Benchmarks;

/// <summary>The save of a player who has seen it all. He must not notice that it is written while he plays.</summary>
public sealed class Saving : Benchmark
{
    private const int Islands = 30;
    private const int Storages = 500;
    private const int Emitters = 2000;

    public override void Run(Table table)
    {
        using var world = new World();
        GameSaveData.Install();
        Fill(GameSaveData.Current);
        // Only the part on the game's own thread is measured here; the rest happens on another one.
        table.Measure("the part of a rich save that a tick must do", () => new StandardBsonSerializer().Serialize(new MemoryStream(), GameSaveData.Current), times: 60, atMost: 8);
        table.Measure("the same for an upload", () => JsonConvert.SerializeObject(GameSaveData.Current, SaveFormat.CreateSettings()), times: 60, atMost: 8);
        table.Measure("a rich save with the wait for the disk", () => GameSaveData.SaveSafely(), times: 10);
        table.Measure("load it", GameSaveData.CreateDataProvider().Load, times: 20);
    }

    internal static void Fill(GameSaveData save)
    {
        for (var i = 0; i < Islands; i++)
        {
            save.SetIslandName($"DistantIsland_{i}", "Tideholm");
            save.GetSettlementWorkerContainer($"DistantIsland_{i}").AddSettlementWorker(AIResourceCollectorType.WoodCollector);
        }
        for (var i = 0; i < Storages; i++)
        {
            for (var type = ResourceType.Wood; type < ResourceType.Diamond; type++)
                save.AddResource($"DistantIsland_{i % Islands}/Storage_{i}", type, i + 1, "benchmark");
        }
        for (var i = 0; i < Emitters; i++)
        {
            save.SetEmitterReviveTime($"DistantIsland_{i % Islands}/Palm_{i}", World.Current.Clock.UtcNow);
            save.SetEmitterHealth($"DistantIsland_{i % Islands}/Rock_{i}", i);
        }
    }
}
