using System.Globalization;

namespace Tidemark.Game;

/// <summary>Texts for a player before the game has started, or when it cannot start.</summary>
public static class EarlyText
{
    /// <summary>A text in the language that is stored in the data folder, or in the system's language if none is stored yet.</summary>
    public static string Get(string key, string dataFolder)
    {
        var platform = new Platform { DataFolder = dataFolder };
        var content = new ContentLibrary();
        content.AddFolder(platform.ContentFolder);
        var texts = ZephkitCsvLocalizationProvider.CreateFromFile(new StringReader(content.ReadText(TextCheck.TableName) ?? ""));
        var language = new Preferences(new FileStore(platform)).GetString(GameStart.LanguageKey, CultureInfo.CurrentUICulture.Name);
        if (texts.FindCulture(language) is { } culture)
            texts.TryChangeCurrentCulture(culture);
        return texts.GetLocalizedString(key) is var (text, _) ? text : key;
    }
}
