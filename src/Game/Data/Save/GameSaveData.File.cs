namespace Tidemark.Game;

// How the record gets into its file and back.
public sealed partial class GameSaveData
{
    private const string FileName = "gamesave.json";

    /// <summary>The key under which the first versions kept the save in the preferences.</summary>
    private static readonly string PreferenceKey = GameDataManager.GetIdentifierFromType<GameSaveData>();

    public static JsonFileProvider<GameSaveData> CreateDataProvider() => new(FileName, useGzip: RuntimeMode.Disabled, useBson: RuntimeMode.Player);

    /// <summary>Whether somebody has played there.</summary>
    public static bool IsIn(string folder) => File.Exists(Path.Combine(folder, FileName));

    /// <summary>Loads the save of this player, or begins a new one. The boot does so once, and tests that need a save.</summary>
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
        provider.Rehearse();
        if (older is not null)
            SaveSafely();

        // The old save goes only when the new file is there, be it now or later.
        void ForgetPreferences()
        {
            provider.Saved -= ForgetPreferences;
            World.Current.Preferences.Delete(PreferenceKey);
            World.Current.Preferences.Flush();
        }
    }

    /// <summary>Writes the save at once. A failure is reported, and the next try comes with the next save.</summary>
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

    /// <summary>
    /// Puts another record, such as one from the cloud, into the file for the next start of the game. The present one stays until this
    /// world ends, and cannot be written any more.
    /// </summary>
    /// <returns>False when the disk does not take the new record. Then all is as before.</returns>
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

    /// <summary>Puts another record into the file and ends the game; the next start takes it.</summary>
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
