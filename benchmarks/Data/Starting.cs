using System.Diagnostics;
using Tidemark.Game;

namespace Tidemark.Benchmarks;

/// <summary>A rich save in a program that has just started. Another process writes it, so that nothing here is warm.</summary>
public sealed class Starting : Benchmark
{
    private const string FolderVariable = "TIDEMARK_BENCHMARK_SAVE";

    public override void Run(Table table)
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is { } given)
        {
            using var writing = new World(platform: new Platform { DataFolder = given });
            GameSaveData.Install();
            Saving.Fill(GameSaveData.Current);
            GameSaveData.SaveSafely();
            return;
        }

        var folder = Directory.CreateTempSubdirectory("tidemark-").FullName;
        using (var writer = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["--only", nameof(Starting)]) { Environment = { [FolderVariable] = folder } })!)
            writer.WaitForExit();
        using (var world = new World(platform: new Platform { DataFolder = folder }))
        {
            table.MeasureFirst("load a rich save for the first time", GameSaveData.Install, atMost: 150);
            Thread.Sleep(3000);                         // the game saves first after half a minute
            table.MeasureFirst("begin to save it for the first time", ((IBackgroundSaver)LoomGameSaveData.DataProvider!).SaveInBackground, atMost: 8);
            GameSaveData.SaveSafely();
        }
        Directory.Delete(folder, recursive: true);
    }
}
