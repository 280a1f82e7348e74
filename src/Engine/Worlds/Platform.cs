namespace Tidemark.Engine;

/// <summary>The machine around the engine: window, files, sound. Tests run on stand-ins for them.</summary>
public sealed record Platform : IDisposable
{
    private readonly string? _dataFolder;
    private string? _temporaryFolder;

    /// <summary>The folder for saves and preferences. If none is given, a temporary folder is made.</summary>
    public string DataFolder
    {
        get => _dataFolder ?? (_temporaryFolder ??= Directory.CreateTempSubdirectory("tidemark-").FullName);
        init => _dataFolder = value;
    }

    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The language of the player's system, such as "en-GB"; none when it is not known.</summary>
    public string? Language { get; init; }

    public BakeCache Bakes { get; init; } = new();

    public IWindow Window { get; init; } = new HeadlessWindow();
    public IGlyphSource Glyphs { get; init; } = new FixedGlyphs();
    public ISpriteSource Sprites { get; init; } = new BlankSprites();
    public ISoundOutput Sound { get; init; } = new SilentOutput();
    public IGraphicsDevice Graphics { get; init; } = new HeadlessGraphics();
    public MachineInfo Machine { get; init; } = new();

    /// <summary>Ends the program at once, as a crash would.</summary>
    public Action<string> Abort { get; init; } = Environment.FailFast;

    /// <summary>Whether the game is drawn.</summary>
    internal bool IsWatched => Graphics is not HeadlessGraphics;

    public void Dispose()
    {
        if (_temporaryFolder is not null && Directory.Exists(_temporaryFolder))
            Directory.Delete(_temporaryFolder, recursive: true);
    }
}
