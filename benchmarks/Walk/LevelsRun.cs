using System.Diagnostics;
using System.Text.Json;
using Tidemark.Desktop.Play;
using Tidemark.Desktop.Rendering;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>
/// Opens each island in the middle of its missions as a voyage does, and prints the milliseconds from the moment in which the tide
/// begins to cover the last level until it has uncovered the next as one JSON line: the first time and when the player comes again.
/// </summary>
internal static class LevelsRun
{
    private const double Refresh = 1 / 60.0;        // seconds
    private const int MostTicks = 5;                // ticks that one picture makes up for, as in the window

    /// <param name="islands">The scenes of the islands; none for all.</param>
    public static int Run(string[] islands)
    {
        using var stage = new Stage((1280, 720), isHidden: true);
        stage.Device.Wish = PictureQuality.Steps[PictureQuality.WithoutCard];
        var figures = new Dictionary<string, object>();
        using (var level = new PlayedLevel(platform: stage.Platform))
        {
            islands = islands.Length > 0 ? islands : [.. GameSettings.Instance.MissionLists.Select(list => list.LevelName), GameSaveData.HomeName];
            // All is prepared before the first voyage, as a player does not sail in the first seconds.
            Rehearsal.Begin(level.World).Wait();
            stage.Device.Rehearse(isPatient: false);
        }
        foreach (var island in islands)
        {
            using var level = new PlayedLevel(platform: stage.Platform);
            if (GameSettings.Instance.MissionLists.FirstOrDefault(list => list.LevelName == island) is { } list)
                level.SkipTo(list.Missions[list.Missions.Count / 2]);
            var elsewhere = island == GameSaveData.LevelName ? GameSaveData.HomeName : GameSaveData.LevelName;
            Sail(level, stage, elsewhere);
            var first = Sail(level, stage, island);
            Sail(level, stage, elsewhere);
            var again = Sail(level, stage, island);
            figures[island] = new { first = first.Whole, longestStop = first.Stop, again = again.Whole, longestStopAgain = again.Stop };
            Console.Error.WriteLine($"{island}: {figures[island]}");
        }
        Console.WriteLine(JsonSerializer.Serialize(figures));
        return 0;
    }

    private static (long Whole, long Stop) Sail(PlayedLevel level, Stage stage, string island)
    {
        var (world, ticker, pace) = (level.World, new Ticker(), new Pace(TimeProvider.System));
        world.SceneLoaded += Skip;
        var (watch, stop) = (Stopwatch.StartNew(), 0L);
        level.Game.CurrentLevelName = island;
        GameSaveData.SaveSafely();
        var change = level.Game.ReloadLevelAsync(showTransition: true, CancellationToken.None);
        while (!change.IsCompleted || !Location.WasPlayerSpawned)
        {
            var start = watch.ElapsedMilliseconds;
            for (var due = pace.WholeTicks(MostTicks, Refresh); due > 0; due--)
                ticker.Tick(world);
            stage.Draw(world, pace.Between);
            stage.Window.Gl.Finish();
            var taken = watch.ElapsedMilliseconds - start;
            stop = Math.Max(stop, taken);
            Thread.Sleep(Math.Max(0, (int)(Refresh * 1000 - taken)));
        }
        world.SceneLoaded -= Skip;
        return (watch.ElapsedMilliseconds, stop);

        void Skip(Scene scene) => pace.Skip();
    }
}
