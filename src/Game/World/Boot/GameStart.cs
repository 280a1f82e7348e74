namespace Tidemark.Game;

/// <summary>Where the program enters the game.</summary>
public sealed class GameStart
{
    /// <summary>The preference that keeps the language of the game.</summary>
    public const string LanguageKey = "Language";

    private const string BootScene = "Boot", SplashPicture = "SplashPicture";

    private DateTime? _splashShown;
    private bool _hasNewSave;

    /// <summary>The level that a developer tries out, instead of the one in the save; mostly none.</summary>
    public string? Level { get; private set; }

    /// <summary>What the player is told if no level can be opened, before the program ends.</summary>
    public string? Failure { get; internal set; }

    /// <summary>Whether the game was restarted with another save. The tide, which covers the picture between two levels, hides such a start, and no splash is shown.</summary>
    public bool IsBehindTide { get; private set; }

    /// <summary>Whether the game has to restart with another save, such as one from the cloud. The program then makes a new world and calls <see cref="BeginBehindTide"/>.</summary>
    public static bool HasNewSave { get => World.Current.State<GameStart>()._hasNewSave; internal set => World.Current.State<GameStart>()._hasNewSave = value; }

    /// <summary>Seconds for which the player has seen the splash.</summary>
    public float SplashAge => _splashShown is { } shown ? (float)(World.Current.Clock.UtcNow - shown).Duration().TotalSeconds : 0;

    /// <summary>Whether the hero is in the level, and the splash fades or has gone.</summary>
    public static bool IsOver => Location.WasPlayerSpawned && World.Current.Find<LoomAppSplash>() is null or { IsHiding: true };

    /// <summary>Whether the scene of this name is a level, which needs the HUD and the missions of the boot scene.</summary>
    public static bool IsLevel(string scene) => scene == GameSaveData.LevelName || World.Current.Content.FindScene(scene) is { } root && IsLevel(root);

    /// <summary>Whether a scene is a level. A scene with a <see cref="SampleGame"/> is only a sample, even if it has a <see cref="Location"/>.</summary>
    internal static bool IsLevel(SceneObject scene) =>
        scene.GetComponentInChildren<Location>(includeInactive: true) is not null && scene.GetComponentInChildren<SampleGame>(includeInactive: true) is null;

    /// <summary>Reads what the start is going to need. The program calls this on a thread of its own, while the window opens.</summary>
    /// <param name="saves">The folder of the player's saves.</param>
    public static void ReadAhead(ContentLibrary content, string saves, string? level = null)
    {
        content.FindPrefab(SplashPicture);
        // Code is slow when it runs for the first time. So the splash is shown once in a world that nobody sees.
        Task.Run(() => RehearseSplash(content));
        var settings = content.FindSettings<GameSettings>()!;
        // The first copy of the settings takes long, and each new world begins with one.
        Task.Run(content.CopySettings<GameSettings>);
        content.ReadAhead(BootScene);
        content.ReadAhead(level ?? (GameSaveData.IsIn(saves) ? GameSaveData.LevelName : settings.FirstScene));
    }

    /// <summary>Shows the picture of the splash alone, long before the rest of the game is there.</summary>
    /// <returns>The picture. Destroy it once the first scene is loaded, which brings a splash of its own.</returns>
    public static SceneObject ShowSplash()
    {
        var world = World.Current;
        world.State<GameStart>()._splashShown = world.Clock.UtcNow;
        return world.Instantiate(world.Content.FindPrefab(SplashPicture)!);
    }

    /// <param name="level">The level that a developer wants to try out; mostly none.</param>
    public static void Begin(string? level = null)
    {
        var world = World.Current;
        world.State<GameStart>().Level = level;
        BootstrapLogger.EngineSubsystemRegistration();
        BootstrapLogger.EngineAfterAssembliesLoaded();
        BootstrapLogger.EngineBeforeSplashScreen();
        BootstrapLogger.EngineBeforeSceneLoad();
        world.LoadScene(BootScene);
    }

    /// <summary>Restarts the game in a new world, after <see cref="HasNewSave"/> was set in the old one.</summary>
    public static void BeginBehindTide()
    {
        World.Current.State<GameStart>().IsBehindTide = true;
        Begin();
    }

    private static void RehearseSplash(ContentLibrary content)
    {
        using var world = new World(content);
        ShowSplash();
        world.Tick();
    }
}
