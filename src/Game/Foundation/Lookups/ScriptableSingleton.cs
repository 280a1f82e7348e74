namespace Tidemark.Game;

/// <summary>Settings that exist once, in the file named after their class.</summary>
public abstract class ScriptableSingleton<T> : SettingsAsset where T : ScriptableSingleton<T>
{
    /// <summary>None without such a file.</summary>
    public static T? Instance => World.Current.Content.FindSettings<T>();
}
