namespace Tidemark.Game;

// How the save is written to its file and read from it.
public sealed partial class GameSaveData
{
    private const string FileName = "gamesave.json";

    /// <summary>The key under which the first versions kept the save in the preferences.</summary>
    private static readonly string PreferenceKey = GameDataManager.GetIdentifierFromType<GameSaveData>();

    public static JsonFileProvider<GameSaveData> CreateDataProvider() => new(FileName, useGzip: RuntimeMode.Disabled, useBson: RuntimeMode.Player);

    /// <summary>Whether a folder holds the save's file.</summary>
    public static bool IsIn(string folder) => File.Exists(Path.Combine(folder, FileName));

    /// <summary>Loads the player's save, or begins a new one.</summary>
    public static void Install()
    {
        var provider = CreateDataProvider();
        var older = ReadFromPreferences();
        if (older is not null)
        {
            provider.Data = older;
            provider.Saved += ForgetPreferences;
        }
        SetDataProvider(provider);
        _ = provider.Rehearse();
        if (older is not null)
            SaveSafely();

        // Called when the new file has been written. Until then, the old save is still needed.
        void ForgetPreferences()
        {
            provider.Saved -= ForgetPreferences;
            World.Current.Preferences.Delete(PreferenceKey);
            World.Current.Preferences.Flush();
        }
    }

    /// <summary>Writes the save at once. An error is logged, not thrown.</summary>
    public static bool SaveSafely()
    {
        if (DataProvider is not { } provider)
            return false;
        try
        {
            provider.Save();
            return true;
        }
        catch (Exception error)
        {
            Around.SaveFailed(error);
            Log.Error("The game could not be saved.", error);
            return false;
        }
    }

    /// <summary>Writes another record into the file for the next start of the game. The present record is no longer written.</summary>
    /// <returns>False when the new record cannot be written. Then nothing has changed.</returns>
    public static bool InstallForNextStart(GameSaveData record)
    {
        var provider = DataProvider as JsonFileProvider<GameSaveData> ?? CreateDataProvider();
        var present = provider.Data;
        try
        {
            provider.Data = record;
            provider.Save();
            Retire(provider);
            return true;
        }
        catch (Exception error)
        {
            Around.SaveFailed(error);
            Log.Error("The other save could not be written, so the present one stays.", error);
            return false;
        }
        finally
        {
            provider.Data = present;
        }
    }

    public static void InstallAndCloseApplication(GameSaveData record)
    {
        if (InstallForNextStart(record))
            CloseApplication();
    }

    private static GameSaveData? ReadFromPreferences()
    {
        var preferences = new EnginePlayerPrefsProvider<GameSaveData>(PreferenceKey, new StandardJsonSerializer());
        if (!preferences.Exists)
            return null;
        try
        {
            preferences.Load();
            return preferences.Data;
        }
        catch (Exception error)
        {
            Log.Error("The save in the preferences makes no sense and is left there.", error);
            return null;
        }
    }
}
