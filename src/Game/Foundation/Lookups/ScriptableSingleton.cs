namespace Tidemark.Game;

/// <summary>Settings that exist once, in a file with the name of their class.</summary>
public abstract class ScriptableSingleton<T> : SettingsAsset where T : ScriptableSingleton<T>
{
    /// <summary>The settings; null without such a file.</summary>
    public static T? Instance => World.Current.Content.FindSettings<T>();
}
