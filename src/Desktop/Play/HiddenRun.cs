using Tidemark.Desktop.Commands;

namespace Tidemark.Desktop.Play;

/// <summary>Runs the game without a visible window, for pictures and scripts.</summary>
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
        // Saves need today's date. Without saves, a fixed date lets runs be compared.
        var start = options.DataFolder is null ? Start : TimeProvider.System.GetUtcNow().UtcDateTime;
        using var present = new PresentWorld(last => WorldMaker.Make(content.GetAwaiter().GetResult(), options, platform, last?.Clock.UtcNow ?? start));
        WorldMaker.LoadFirstScene(present.World, options);
        new ScriptPlayer(present, stage.Window, camera).Play(script);
    }
}
