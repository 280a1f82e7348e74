using System.Diagnostics;
using System.Text.Json;
using Tidemark.Desktop.Play;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>
/// Starts the program in its window: once as on a machine that has never seen it, then again and again from a save. It prints the
/// milliseconds to the first picture and to a hero who can walk, and the megabytes that the game takes some time later, as one JSON line.
/// </summary>
internal static class StartRun
{
    private const int Missions = 12;            // missions that the save has behind it
    private const int Starts = 5;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>The time until everything that is prepared in the background is ready.</summary>
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(25);

    public static int Run()
    {
        if (VirtualDisplay.IsNeeded)
            return VirtualDisplay.Run("start");
        var home = Directory.CreateTempSubdirectory("tidemark-").FullName;
        var first = Start(home, Path.Combine(home, "new"), TimeSpan.Zero);
        var saved = Path.Combine(home, "saved");
        MakeSave(saved);
        var later = Enumerable.Range(0, Starts).Select(_ => Start(home, saved, TimeSpan.Zero)).OrderBy(start => start.Hero).ElementAt(Starts / 2);
        var (_, _, memory) = Start(home, saved, Settling);
        Directory.Delete(home, recursive: true);
        Console.WriteLine(JsonSerializer.Serialize(new { firstPicture = later.Picture, hero = later.Hero, veryFirstPicture = first.Picture, veryFirstHero = first.Hero, megabytes = memory }));
        return 0;
    }

    private static void MakeSave(string folder)
    {
        using var level = new PlayedLevel(now: TimeProvider.System.GetUtcNow().UtcDateTime.AddHours(-1));
        var player = new Player(level);
        player.Begin();
        for (var mission = 0; mission < Missions; mission++)
            player.PlayMission();
        FilmRun.KeepSave(level.World, folder);
    }

    /// <param name="home">The folder for what the program and the graphics driver keep for the next start, where the system lets us choose it.</param>
    /// <param name="stay">How long to go on once the hero can walk.</param>
    private static (long Picture, long Hero, long Megabytes) Start(string home, string data, TimeSpan stay)
    {
        var log = Path.Combine(Directory.CreateDirectory(data).FullName, "log.txt");
        using var lines = new StreamReader(new FileStream(log, FileMode.Create, FileAccess.ReadWrite, FileShare.ReadWrite));
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Tidemark"), ["--data", data, "--size", "1280x720"]);
        start.Environment["XDG_DATA_HOME"] = start.Environment["XDG_CACHE_HOME"] = home;
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        try
        {
            var (picture, hero) = (WaitFor(WindowRun.FirstPicture), WaitFor(WindowRun.LevelShown));
            Thread.Sleep(stay);
            game.Refresh();
            return (picture, hero, game.WorkingSet64 >> 20);
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }

        long WaitFor(string words)
        {
            for (string? line; (line = lines.ReadLine())?.EndsWith(words, StringComparison.Ordinal) != true;)
            {
                if (game.HasExited || watch.Elapsed > Patience)
                    throw new TimeoutException($"The log never says: {words}");
                if (line is null)
                    Thread.Sleep(5);
            }
            return watch.ElapsedMilliseconds;
        }
    }
}
