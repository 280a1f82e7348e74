using System.Globalization;

namespace Tidemark.Game;

/// <summary>Speaks to the player before there is a game, or when there will be none.</summary>
public static class EarlyText
{
    /// <summary>A text in the language of the game whose saves lie in that folder; in that of the system when it was never played.</summary>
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
