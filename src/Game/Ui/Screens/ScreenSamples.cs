namespace Tidemark.Game;

/// <summary>All screens with made-up data, over a HUD with a full purse.</summary>
public static class ScreenSamples
{
    /// <summary>Seconds until every animation of a sample has come to rest.</summary>
    public const float OpeningTime = 1.5f;

    private const string Stage = "SampleScreens";

    public static IReadOnlyList<IScreenSample> All { get; } = [.. typeof(ScreenSamples).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(IScreenSample)) && !type.IsAbstract)
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (IScreenSample)Activator.CreateInstance(type)!)];

    /// <summary>Prepares an empty world for one sample.</summary>
    /// <param name="language">Such as "en" or "zh".</param>
    public static void Prepare(string language)
    {
        LoneScene.Prepare(language);
        LoomGameSaveData.SetDataProvider(GameSaveData.CreateDataProvider());
        var save = LoomGameSaveData.Instance!;
        save.SetCurrency((int)Currency.Money, 12_450, "");
        save.SetCurrency((int)Currency.Gold, 385, "");
        save.SetCurrency((int)Currency.Ticket, 9, "");
        World.Current.LoadScene(Stage);
    }
}
