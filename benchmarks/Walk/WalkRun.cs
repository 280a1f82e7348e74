using System.Diagnostics;
using System.Runtime;
using System.Text.Json;
using Tidemark.Desktop.Play;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>
/// Plays the first island for ten minutes, raises the rest of it, looks at it with all its buildings, and stays away for a month.
/// It prints how smooth all that was as one JSON line, in milliseconds.
/// </summary>
internal static class WalkRun
{
    private const double Length = 600;                      // seconds, like the next
    private const float Look = 10;
    private const int Starts = 6;
    private const double Smooth = 8;                        // milliseconds

    public static int Run()
    {
        // As in the program, which does the second thing on another thread while its first pictures show.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        using var level = new PlayedLevel();
        Task.Run(() => Rehearsal.Play(level.World.Content)).Wait();
        var (walk, rise, island) = (new TickDiary(), new TickDiary(), new TickDiary());
        var diary = walk;
        var player = new Player(level, world => diary.Tick(world));
        player.Begin();
        while (player.Time < Length)
            player.PlayMission();
        diary = rise;
        Raise(level, player);
        foreach (var site in IslandMissionsSet.Instance!.Receivers)
            level.Save.PurchaseProduct(site.Id);
        level.Restart();
        player.Begin();
        diary = island;
        player.Rest(Look);

        // By turns, since later starts are quicker.
        var starts = Enumerable.Range(0, Starts).Select(_ => (Usual: Start(level, TimeSpan.Zero), AfterAMonth: Start(level, TimeSpan.FromDays(30)))).ToList();
        Console.WriteLine(JsonSerializer.Serialize(new
        {
            longestTick = Math.Round(walk.Longest, 2),
            averageTick = Math.Round(walk.Average, 3),
            ticksAbove8 = walk.CountAbove(Smooth),
            usualBytes = walk.UsualBytes,
            longestTickWhileLandRises = Math.Round(rise.Longest, 2),
            wholeIslandTick = Math.Round(island.Average, 3),
            monthAway = Math.Round(starts.Min(start => start.AfterAMonth) - starts.Min(start => start.Usual), 1),
        }));
        return 0;
    }

    private static void Raise(PlayedLevel level, Player player)
    {
        foreach (var site in IslandMissionsSet.Instance!.Receivers.Where(site => site.ProductId.Contains(ResourceStorage.CellMask, StringComparison.Ordinal)).ToList())
        {
            site.Unlock();
            level.Visit(site.Transform);
            player.Rest(2);
        }
    }

    private static double Start(PlayedLevel level, TimeSpan away)
    {
        var start = Stopwatch.GetTimestamp();
        level.Restart(away);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
