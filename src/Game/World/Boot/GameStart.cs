namespace Tidemark.Game;

/// <summary>Where the program enters the game.</summary>
public sealed class GameStart
{
    private const string BootScene = "Boot";

    /// <summary>The preference that keeps the language which the player has chosen.</summary>
    public const string LanguageKey = "Language";

    /// <summary>Played instead of the one in the save, without a splash; none for the usual start.</summary>
    public string? Level { get; private set; }

    /// <summary>Whether the hero is there and the splash is gone.</summary>
    public static bool IsOver => Location.WasPlayerSpawned && World.Current.Find<LoomAppSplash>() is null;

    /// <summary>Whether a scene needs the game around it.</summary>
    public static bool IsLevel(string scene) => scene == GameSaveData.LevelName || GameSettings.Instance.DebugLevels.Contains(scene);

    /// <summary>Reads what the start is going to need. The program lets a thread of its own do it while the window opens.</summary>
    public static void ReadAhead(ContentLibrary content, string? level = null)
    {
        content.FindSettings<GameSettings>();
        // The first copy takes long, and the world makes one before anything else.
        Task.Run(content.CopySettings<GameSettings>);
        content.ReadAhead(BootScene);
        content.ReadAhead(level ?? GameSaveData.LevelName);
    }

    /// <param name="level">To try something out there.</param>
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
}
