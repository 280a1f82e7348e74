namespace Tidemark.Game;

/// <summary>All screens with made-up data, over a HUD with a full purse.</summary>
public static class ScreenSamples
{
    private const string Stage = "SampleScreens";

    public static IReadOnlyList<IScreenSample> All { get; } = [.. typeof(ScreenSamples).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(IScreenSample)) && !type.IsAbstract)
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (IScreenSample)Activator.CreateInstance(type)!)];

    /// <param name="name">Such as "Fail" for <see cref="FailSample"/>.</param>
    /// <exception cref="FormatException">There is no sample of that name.</exception>
    public static IScreenSample Find(string name) =>
        All.FirstOrDefault(sample => NameOf(sample) == name) ?? throw new FormatException($"There is no sample screen '{name}'.{Suggestion.For(name, All.Select(NameOf))}");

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
        FillBag((GameSaveData)save);
        World.Current.LoadScene(Stage);
    }

    private static string NameOf(IScreenSample sample) => sample.GetType().Name[..^"Sample".Length];

    private static void FillBag(GameSaveData save)
    {
        save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 120);
        save.SetResourcesLimit(ResourceStorage.ContainerStorageName, 200);
        foreach (var (type, amount) in (ReadOnlySpan<(ResourceType, int)>)
            [(ResourceType.Wood, 34), (ResourceType.Stone, 21), (ResourceType.IronOre, 8), (ResourceType.Fruit, 12), (ResourceType.Fish, 3), (ResourceType.Vegetable, 8), (ResourceType.Map, 1)])
        {
            save.AddResource(ResourceStorage.PlayerStorageName, type, amount, "");
            save.AddResource(ResourceStorage.ContainerStorageName, type, amount * 2, "");
        }
    }
}
