using Tidemark.Desktop.Commands;

namespace Tidemark.Desktop.Play;

/// <summary>The game without a visible window, as fast as it can: for pictures and scripts.</summary>
internal static class HiddenRun
{
    private static readonly DateTime Start = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    public static void Play(Options options)
    {
        var script = options.Script switch
        {
            null => [new ScriptStep.Wait(options.Ticks)],
            "-" => InputScript.Follow(Console.In, Console.Out),
            { } file => InputScript.Read(file),
        };
        if (options.Picture is { } picture)
            script = script.Append(new ScriptStep.Picture(picture));
        var content = WorldMaker.BeginReading(options);
        using var stage = new Stage(options.Size ?? (1280, 720), isHidden: true);
        using var camera = new PictureTaker(stage, stage.Window.Size);
        var platform = stage.Platform;
        if (options.DataFolder is { } folder)
            platform = platform with { DataFolder = folder };
        // With a player's own saves the calendar has to go on from today. Without them it always starts at the same date, so that all runs
        // are the same.
        var start = options.DataFolder is null ? Start : TimeProvider.System.GetUtcNow().UtcDateTime;
        using var present = new PresentWorld(last => WorldMaker.Make(content.GetAwaiter().GetResult(), options, platform, last?.Clock.UtcNow ?? start));
        WorldMaker.LoadFirstScene(present.World, options);
        new ScriptPlayer(present, stage.Window, camera).Play(script);
    }
}
