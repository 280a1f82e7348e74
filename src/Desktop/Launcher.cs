using Tidemark.Desktop.Commands;
using Tidemark.Desktop.Play;
using Tidemark.Desktop.Sound;
using Tidemark.Desktop.Sprites;
using Tidemark.Desktop.Windows;

namespace Tidemark.Desktop;

/// <summary>Reads the options, does what they ask for, and returns the exit code.</summary>
internal static class Launcher
{
    private const int Done = 0;
    private const int Failed = 1;
    private const int NotUnderstood = 2;

    public static int Run(string[] arguments)
    {
        // A game that has joined a terminal ends when the terminal is closed, so a game without options joins none.
        if (arguments.Length > 0)
            CallersTerminal.Join();
        Options options;
        try
        {
            options = OptionList.Read(arguments);
        }
        catch (FormatException mistake)
        {
            Console.Error.WriteLine(mistake.Message);
            return NotUnderstood;
        }
        if (options.ShowsHelp)
        {
            Console.Write(OptionList.Describe());
            return Done;
        }

        using var log = new RunLog(options.IsTool ? options.DataFolder : options.DataFolder ?? UserFolder.Path);
        try
        {
            return Do(options) && !(options.IsTool && log.HasErrors) ? Done : Failed;
        }
        catch (Exception error)
        {
            var isExplained = error is StartException or ContentException or FormatException;
            var message = isExplained ? error.Message : $"Tidemark had to stop: {error.Message}";
            Log.Error(message, isExplained ? null : error);
            if (!options.IsTool)
                Display.Tell(message);
        }
        return Failed;
    }

    /// <summary>False if the content was checked and has mistakes.</summary>
    private static bool Do(Options options)
    {
        if (options.Checks)
            return ContentCheck.Run();
        if (options.SheetFolder is { } sheets)
            ArtSheets.Draw(WorldMaker.ReadContent(new Platform().ContentFolder), sheets);
        else if (options.ScreenFolder is { } screens)
            ScreenSheets.Draw(WorldMaker.ReadContent(new Platform().ContentFolder), screens, options.Screen);
        else if (options.SoundFolder is { } sounds)
            SoundExport.Write(WorldMaker.ReadContent(new Platform().ContentFolder), sounds);
        else if (options.IsTool)
            PlayHidden(options);
        else
            PlayInWindow(options);
        return true;
    }

    /// <summary>Without <c>--data</c> the run has a temporary folder, which needs no claim.</summary>
    private static void PlayHidden(Options options)
    {
        using var claim = options.DataFolder is { } folder ? FolderClaim.Take(folder, Log.Warning) : null;
        HiddenRun.Play(options);
    }

    private static void PlayInWindow(Options options)
    {
        using var claim = FolderClaim.Take(options.DataFolder ?? UserFolder.Path, warning =>
        {
            Log.Warning(warning);
            Display.Tell(warning);
        });
        WindowRun.Play(options);
    }
}
