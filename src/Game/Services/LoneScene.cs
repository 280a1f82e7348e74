namespace Tidemark.Game;

/// <summary>Starts the common services for a scene that is looked at or played without the game around it.</summary>
public static class LoneScene
{
    /// <param name="language">Such as "zh-CN"; none for English.</param>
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
