using System.Diagnostics;
using Tidemark.Desktop.Play;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>The walk without pictures. Then it raises the rest of the island, looks at all its buildings, and stays away for a month.</summary>
internal static class TickWalk
{
    private const float Look = 10;                          // seconds
    private const int Starts = 6;

    public static object Play()
    {
        var ticker = new Ticker();
        using var level = new PlayedLevel();
        // Here the walk waits until all is prepared. The program plays on meanwhile, and so does the walk with pictures.
        Rehearsal.Begin(level.World).Wait();
        var (walk, rise, island) = (new Diary(), new Diary(), new Diary());
        var diary = walk;
        var player = new Player(level, world => diary.Play(ticker, world));
        WalkRun.Walk(player);
        diary = rise;
        Raise(level, player);
        foreach (var site in IslandMissionsSet.Instance!.Receivers)
            level.Save.PurchaseProduct(site.Id);
        // The figures for rising land end here: the restart has a diary of its own.
        diary = new Diary();
        level.Restart();
        player.Begin();
        diary = island;
        player.Rest(Look);

        // Both kinds of start take turns, since later starts are quicker.
        var starts = Enumerable.Range(0, Starts).Select(_ => (Usual: Start(level, TimeSpan.Zero), AfterAMonth: Start(level, TimeSpan.FromDays(30)))).ToList();
        walk.TellLongest("tick");
        return new
        {
            longestTick = Math.Round(walk.Longest, 2),
            averageTick = Math.Round(walk.Average, 3),
            ticksAbove8 = walk.CountAbove(WalkRun.Smooth),
            usualBytes = walk.UsualBytes,
            longestTickWhileLandRises = Math.Round(rise.Longest, 2),
            wholeIslandTick = Math.Round(island.Average, 3),
            monthAway = Math.Round(starts.Min(start => start.AfterAMonth) - starts.Min(start => start.Usual), 1),
        };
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
