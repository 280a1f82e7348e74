namespace Tidemark.Engine;

/// <summary>The machine around the engine: window, files, sound. Every member has a headless stand-in, so a test needs none of them.</summary>
public sealed record Platform : IDisposable
{
    private readonly string? _dataFolder;
    private string? _temporaryFolder;

    /// <summary>The folder for saves and preferences; without one a temporary folder, gone with the world.</summary>
    public string DataFolder
    {
        get => _dataFolder ?? (_temporaryFolder ??= Directory.CreateTempSubdirectory("tidemark-").FullName);
        init => _dataFolder = value;
    }

    /// <summary>The folder with the content files.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The language of the player's system, such as "en-GB"; none when it is not known.</summary>
    public string? Language { get; init; }

    /// <summary>The cache for baked models and the like; without a folder it keeps nothing.</summary>
    public BakeCache Bakes { get; init; } = new();

    public IWindow Window { get; init; } = new HeadlessWindow();
    public IGlyphSource Glyphs { get; init; } = new FixedGlyphs();
    public ISpriteSource Sprites { get; init; } = new BlankSprites();
    public ISoundOutput Sound { get; init; } = new SilentOutput();
    public IGraphicsDevice Graphics { get; init; } = new HeadlessGraphics();
    public MachineInfo Machine { get; init; } = new();

    /// <summary>Ends the program at once, as a crash would.</summary>
    public Action<string> Abort { get; init; } = Environment.FailFast;

    /// <summary>Whether the game is drawn, so that it pays to make things beautiful.</summary>
    internal bool IsWatched => Graphics is not HeadlessGraphics;

    public void Dispose()
    {
        if (_temporaryFolder is not null && Directory.Exists(_temporaryFolder))
            Directory.Delete(_temporaryFolder, recursive: true);
    }
}
