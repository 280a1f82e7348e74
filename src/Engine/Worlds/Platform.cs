namespace Tidemark.Engine;

/// <summary>What lies outside the engine. Every member has a headless stand-in, so a test needs none of them.</summary>
public sealed record Platform : IDisposable
{
    private readonly string? _dataFolder;
    private string? _temporaryFolder;

    /// <summary>Where saves and preferences go; without one a temporary folder, gone with the world.</summary>
    public string DataFolder
    {
        get => _dataFolder ?? (_temporaryFolder ??= Directory.CreateTempSubdirectory("tidemark-").FullName);
        init => _dataFolder = value;
    }

    /// <summary>Where the content files lie.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>That of the player's system, such as "en-GB"; none when nobody knows it.</summary>
    public string? Language { get; init; }

    /// <summary>Where baked models and the like are kept; nothing is kept without one.</summary>
    public BakeCache Bakes { get; init; } = new();

    public IWindow Window { get; init; } = new HeadlessWindow();
    public IGlyphSource Glyphs { get; init; } = new FixedGlyphs();
    public ISpriteSource Sprites { get; init; } = new BlankSprites();
    public ISoundOutput Sound { get; init; } = new SilentOutput();
    public IGraphicsDevice Graphics { get; init; } = new HeadlessGraphics();
    public MachineInfo Machine { get; init; } = new();

    /// <summary>Ends the program at once, as a crash would.</summary>
    public Action<string> Abort { get; init; } = Environment.FailFast;

    /// <summary>Whether anybody looks, so that it pays to make things beautiful.</summary>
    internal bool IsWatched => Graphics is not HeadlessGraphics;

    public void Dispose()
    {
        if (_temporaryFolder is not null && Directory.Exists(_temporaryFolder))
            Directory.Delete(_temporaryFolder, recursive: true);
    }
}
