using System.Globalization;

namespace Tidemark.Game.Rook;

/// <summary>Small values that are kept from run to run.</summary>
public static class GameData
{
    private static Preferences Preferences => World.Current.Preferences;

    public static int GetInt(string key, int otherwise = 0) => Preferences.GetInt(key, otherwise);
    public static float GetFloat(string key, float otherwise = 0) => Preferences.GetFloat(key, otherwise);
    public static string GetString(string key, string otherwise = "") => Preferences.GetString(key, otherwise);
    public static bool GetBool(string key, bool otherwise = false) => Preferences.GetInt(key, otherwise ? 1 : 0) == 1;

    public static DateTime GetDate(string key, DateTime otherwise = default) =>
        DateTime.TryParse(Preferences.GetString(key), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date) ? date : otherwise;

    public static void SetInt(string key, int value) => Set(() => Preferences.Set(key, value));
    public static void SetFloat(string key, float value) => Set(() => Preferences.Set(key, value));
    public static void SetString(string key, string value) => Set(() => Preferences.Set(key, value));
    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);
    public static void SetDate(string key, DateTime value) => SetString(key, value.ToString("O", CultureInfo.InvariantCulture));

    public static void DeleteAll() => Set(Preferences.DeleteAll);

    private static void Set(Action change)
    {
        change();
        Preferences.Flush();
    }
}
