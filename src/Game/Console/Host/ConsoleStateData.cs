using System.Numerics;

namespace Tidemark.Game;

/// <summary>Remembers from run to run which overlays of the console are on, and where they are.</summary>
public static class ConsoleStateData
{
    public const string KeyPrefix = "Corvid.DevConsole.";

    private static Preferences Preferences => World.Current.Preferences;

    public static string GetFullQualifiedKey(string key) => KeyPrefix + key;

    public static bool GetBool(string key, bool otherwise) => Preferences.GetInt(GetFullQualifiedKey(key), otherwise ? 1 : 0) > 0;
    public static void SetBool(string key, bool value) => Preferences.Set(GetFullQualifiedKey(key), value ? 1 : 0);

    public static Vector2? GetVector2(string key)
    {
        var (x, y) = KeysOf(key);
        return Preferences.Has(x) && Preferences.Has(y) ? new Vector2(Preferences.GetFloat(x), Preferences.GetFloat(y)) : null;
    }

    public static Vector2 GetVector2(string key, Vector2 otherwise) => GetVector2(key) ?? otherwise;

    public static void SetVector2(string key, Vector2? value)
    {
        var (x, y) = KeysOf(key);
        if (value is { } place)
        {
            Preferences.Set(x, place.X);
            Preferences.Set(y, place.Y);
            return;
        }
        Preferences.Delete(x);
        Preferences.Delete(y);
    }

    private static (string X, string Y) KeysOf(string key) => (GetFullQualifiedKey(key) + ".x", GetFullQualifiedKey(key) + ".y");
}
