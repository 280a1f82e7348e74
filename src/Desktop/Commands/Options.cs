namespace Tidemark.Desktop.Commands;

/// <summary>What the command line asks for.</summary>
internal sealed class Options
{
    public bool ShowsHelp { get; set; }

    /// <summary>The scene to begin with; null for the usual start of the game.</summary>
    public string? Scene { get; set; }

    public string? Picture { get; set; }
    public int Ticks { get; set; } = 60;
    public string? Script { get; set; }
    public bool Checks { get; set; }
    public string? SoundFolder { get; set; }

    /// <summary>The folder for a sheet with every model and one with every icon.</summary>
    public string? SheetFolder { get; set; }

    /// <summary>The folder for pictures of the screens.</summary>
    public string? ScreenFolder { get; set; }

    /// <summary>The one screen to draw into <see cref="ScreenFolder"/>; null for all screens.</summary>
    public string? Screen { get; set; }

    /// <summary>Pixels of the window or the picture.</summary>
    public (int Width, int Height)? Size { get; set; }

    public string? DataFolder { get; set; }
    public int? Seed { get; set; }
    public string? Language { get; set; }

    /// <summary>Whether the game runs in test mode, with the developers' console.</summary>
    public bool IsTest { get; set; }

    /// <summary>Whether the program does its work without a window and ends.</summary>
    public bool IsTool => Picture is not null || Script is not null || Checks || SheetFolder is not null || ScreenFolder is not null || SoundFolder is not null;
}
