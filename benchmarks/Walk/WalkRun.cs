using System.Diagnostics;
using System.Text.Json;
using Tidemark.Desktop.Play;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>
/// Plays the first island for ten minutes, then raises the rest of it, then stays away for a month. It prints how smooth all that
/// was as one JSON line, in milliseconds.
/// </summary>
internal static class WalkRun
{
    private const double Length = 600;                      // seconds, like the next
    private const float Look = 10;
    private const double Smooth = 8;                        // milliseconds

    public static int Run()
    {
        using var level = new PlayedLevel();
        // The program does the same on another thread while its first pictures show.
        Task.Run(() => Rehearsal.Play(level.World.Content)).Wait();
        var (walk, rise, island) = (new TickDiary(), new TickDiary(), new TickDiary());
        var diary = walk;
        var player = new Player(level, world => diary.Tick(world));
        player.Begin();
        while (player.Time < Length)
            player.PlayMission();
        diary = rise;
        Raise(level, player);
        diary = island;
        player.Rest(Look);

        var usualStart = Start(level, TimeSpan.Zero);
        Console.WriteLine(JsonSerializer.Serialize(new
        {
            longestTick = Math.Round(walk.Longest, 2),
            averageTick = Math.Round(walk.Average, 3),
            ticksAbove8 = walk.CountAbove(Smooth),
            usualBytes = walk.UsualBytes,
            longestTickWhileLandRises = Math.Round(rise.Longest, 2),
            wholeIslandTick = Math.Round(island.Average, 3),
            monthAway = Math.Round(Start(level, TimeSpan.FromDays(30)) - usualStart, 1),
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

    /// <summary>The quickest of three starts.</summary>
    private static double Start(PlayedLevel level, TimeSpan away) => Enumerable.Range(0, 3).Min(_ =>
    {
        var start = Stopwatch.GetTimestamp();
        level.Restart(away);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    });
}
