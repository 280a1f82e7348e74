using Tidemark.Desktop.Play;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>
/// Lets the player of the tests play the first island and takes pictures on the way, named by mission and second. The save at the
/// start of each mission is kept beside them, so that <c>--data</c> can go on from there.
/// </summary>
internal static class FilmRun
{
    public static int Run(string[] words)
    {
        try
        {
            Shoot(FilmWishes.Read(words));
            return 0;
        }
        catch (FormatException)
        {
            Console.Error.WriteLine($"Write it as: {FilmWishes.Shape}");
            return 1;
        }
    }

    private static void Shoot(FilmWishes wishes)
    {
        using var stage = new Stage((wishes.Width, wishes.Height), isHidden: true);
        using var camera = new PictureTaker(stage, stage.Window.Size);

        var save = Directory.Exists(wishes.Start) ? wishes.Start : null;
        // The game's time begins an hour ago, so that the saves do not come from the future.
        var start = save is null ? TimeProvider.System.GetUtcNow().UtcDateTime.AddHours(-1) : FindTime(save);
        using var level = new PlayedLevel(now: start, prepare: world => Prepare(world, ref save, wishes.Language), platform: stage.Platform, hasPrologue: wishes.From == 0 || save is not null);
        if (wishes.Start.Length > 0 && !Directory.Exists(wishes.Start))
            level.SkipTo(wishes.Start);
        var (calls, triangles) = (0, 0);
        var (mission, ticks, pause) = (Math.Min(wishes.From, 1), 0, Math.Max((int)MathF.Round(wishes.Every / Clock.Step), 1));
        var player = new Player(level, world =>
        {
            world.Tick();
            if (++ticks % pause != 0 || mission < wishes.From)
                return;
            camera.Take(world, Path.Combine(wishes.Folder, FormattableString.Invariant($"{mission:00}-{ticks * Clock.Step:0000.00}.png")));
            (calls, triangles) = (Math.Max(calls, stage.Device.DrawCalls), Math.Max(triangles, stage.Device.Triangles));
        });
        if (mission == 0)
        {
            player.PlayPrologue();
            mission = 1;
        }
        player.Begin();
        // The player goes on to wherever the next mission can be done.
        for (; mission <= wishes.To && player.Travel(); mission++)
        {
            KeepSave(level.World, Path.Combine(wishes.Folder, "saves", $"{mission:00}"));
            Console.WriteLine($"{mission,2} {player.PlayMission()}, done after {player.Time:0} s");
        }
        KeepSave(level.World, Path.Combine(wishes.Folder, "saves", $"{mission:00}"));
        Console.WriteLine($"He waited longest for {player.LongestWait.Until}: {player.LongestWait.Seconds:0} s. The largest picture took {calls} calls and {triangles} triangles.");
    }

    /// <summary>The time at which a save was kept.</summary>
    public static DateTime FindTime(string save) => Directory.GetFiles(save).Max(File.GetLastWriteTimeUtc);

    /// <summary>Begins with a save or, without one, in a language.</summary>
    /// <param name="save">The folder of the save. It is set to none once it is used, so that a restart does not load it again.</param>
    public static void Prepare(World world, ref string? save, string language)
    {
        if (save is null)
        {
            world.Preferences.Set(GameStart.LanguageKey, language);
            return;
        }
        foreach (var file in Directory.GetFiles(save))
            File.Copy(file, Path.Combine(world.Files.DataFolder, Path.GetFileName(file)), overwrite: true);
        save = null;
    }

    public static void KeepSave(World world, string folder)
    {
        world.ReportPause(true);
        Directory.CreateDirectory(folder);
        foreach (var file in Directory.GetFiles(world.Files.DataFolder))
        {
            var copy = Path.Combine(folder, Path.GetFileName(file));
            File.Copy(file, copy, overwrite: true);
            File.SetLastWriteTimeUtc(copy, world.Clock.UtcNow);
        }
        world.ReportPause(false);
    }
}
