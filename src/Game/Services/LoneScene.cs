namespace Tidemark.Game;

/// <summary>Starts the common services for a scene that is opened without the rest of the game.</summary>
public static class LoneScene
{
    /// <param name="language">The language, such as "zh-CN"; null for English.</param>
    public static void Prepare(string? language = null)
    {
        if (World.Current.Content.ReadText(TextCheck.TableName) is not { } table)
            return;
        if (World.Current.Content.FindPrefab(nameof(SoundFennelger)) is { } sounds)
            World.Current.Instantiate(sounds);
        var provider = ZephkitCsvLocalizationProvider.CreateFromFile(new StringReader(table));
        var culture = provider.FindCulture(language) ?? provider.DefaultCulture;
        AppHost.CreateDefault()
            .AddLocalizationService(new LocalizationServiceConfig { CurrentCulture = culture, LocalizationProvider = provider })
            .AddLoomkit()
            .Run();
    }
}
