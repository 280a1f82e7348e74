using System.Text.RegularExpressions;

namespace Tidemark.Game;

/// <summary>Finds names that nobody wrote out, because code makes them of other names: texts, pictures, prices, missions and effects.</summary>
internal sealed partial class ComposedNamesCheck : IContentCheck
{
    private const string Settings = ".settings.yaml";

    public IEnumerable<ContentError> FindMistakes(ContentLibrary content)
    {
        // A few files in a test need neither texts nor settings.
        if (content.ReadText(TextCheck.TableName) is not { } table || content.FindSettings<GameSettings>() is not { PriceDescriptors.Count: > 0 } settings)
            return [];
        HashSet<string> texts = [.. TextTableReader.Read(new StringReader(table)).Select(row => row.Cells[0])];
        var files = content.ReadFiles().ToArray();
        return [.. CheckUses(files, content, settings, texts), .. CheckEntries(files, content, settings, texts)];
    }

    /// <summary>What scenes, prefabs and lists of missions name.</summary>
    private static IEnumerable<ContentError> CheckUses((string Path, string Text)[] files, ContentLibrary content, GameSettings settings, HashSet<string> texts)
    {
        var products = settings.PriceDescriptors.ConvertAll(product => product.Id);
        foreach (var (path, text) in files)
        {
            // In the settings the store's products are meant.
            var isInSettings = path.EndsWith(Settings, StringComparison.Ordinal);
            foreach (Match use in Product().Matches(text))
            {
                var id = use.Groups[1];
                if (!isInSettings && !settings.ContainsProduct(id.Value) && settings.GetEndlessProductPrice(id.Value, 0).Count == 0)
                    yield return At(path, text, id.Index, $"'{id.Value}' has no price in the settings 'Products'.{Suggestion.For(id.Value, products)}");
            }
            foreach (Match use in Collecting().Matches(text))
            {
                var name = use.Groups[1];
                if (!Enum.TryParse<ResourceType>(name.Value, out var type) || settings.GetGoods(type) is not { } goods)
                    yield return At(path, text, name.Index, $"There are no goods '{name.Value}'.{Suggestion.For(name.Value, Enum.GetNames<ResourceType>())}");
                else if (!texts.Contains(goods.MissionKey))
                    yield return At(path, text, name.Index, $"A mission that asks for {type} needs the text '{goods.MissionKey}'.");
            }
            foreach (Match use in Emitter().Matches(text))
            {
                var name = use.Groups[1];
                if (Enum.TryParse<ResourceType>(name.Value, out var type) && (settings.GetResourceEmitterSettings(type) is null || settings.GetGoods(type) is not { IsCounted: true }))
                    yield return At(path, text, name.Index, $"{type} grows here, so its line in the settings 'Goods' needs a reviveTime and a counter.");
            }
            foreach (Match use in Effect().Matches(text))
            {
                var name = use.Groups[1];
                if (content.Find<ParticleEffect>(name.Value) is null)
                    yield return At(path, text, name.Index, $"There is no effect '{name.Value}'.{Suggestion.For(name.Value, content.Names<ParticleEffect>())}");
            }
        }
    }

    /// <summary>What the settings list.</summary>
    private static IEnumerable<ContentError> CheckEntries((string Path, string Text)[] files, ContentLibrary content, GameSettings settings, HashSet<string> texts)
    {
        foreach (var goods in settings.Goods)
        {
            if (content.Find<Sprite>($"{goods.Type}") is null)
                yield return InSettings($"{goods.Type}", $"{goods.Type} needs a model of this name, its pickup and its picture.");
            if (NeedText($"{goods.Type}", settings.GetResourceNameKey(goods.Type)) is { } missing)
                yield return missing;
            if (goods.Capacity != UpgradeType.None && NeedText($"{goods.Capacity}", settings.GetUpgradeContentDescriptor(goods.Capacity)!.NameKey) is { } room)
                yield return room;
        }
        foreach (var item in settings.InventoryItemEconomyDescriptors)
        {
            if (NeedText(item.Id, item.Id + "_name_key") is { } missing)
                yield return missing;
        }
        foreach (var island in settings.IslandMapContainers.Where(island => island.LevelName != GameSaveData.LevelName))
        {
            if (NeedText(island.LevelName, IslandNames.GetKey(island.LevelName)) is { } missing)
                yield return missing;
        }
        foreach (var product in settings.PriceDescriptors)
        {
            foreach (var other in product.ParentProducts.Concat(product.LockedProducts).Where(other => !settings.ContainsProduct(other)))
                yield return InSettings(other, $"'{product.Id}' names a product '{other}' that has no price.");
        }
        foreach (var mission in settings.MissionLists.SelectMany(list => list.Missions))
        {
            if (PurchasedLand().Match(mission) is { Success: true } land)
            {
                if (!settings.ContainsProduct(land.Groups[1].Value))
                    yield return InSettings(mission, $"'{land.Groups[1].Value}' has no price in the settings 'Products'.");
            }
            else if (!mission.StartsWith(MissionsManager.Dynamic, StringComparison.Ordinal) && content.FindPrefab(mission) is null)
            {
                yield return InSettings(mission, $"The mission '{mission}' needs a prefab of this name.");
            }
        }

        ContentError? NeedText(string name, string key) => texts.Contains(key) ? null : InSettings(name, $"'{name}' needs the text '{key}'.");

        // Where the name is written first.
        ContentError InSettings(string name, string message)
        {
            var word = new Regex($@"(?<![\w-]){Regex.Escape(name)}(?![\w-])");
            foreach (var (path, text) in files.Where(file => file.Path.EndsWith(Settings, StringComparison.Ordinal)))
            {
                if (word.Match(text) is { Success: true } found)
                    return At(path, text, found.Index, message);
            }
            return new ContentError(nameof(GameSettings), 1, 1, message);
        }
    }

    private static ContentError At(string path, string text, int index, string message)
    {
        var before = text.AsSpan(0, index);
        return new ContentError(path, before.Count('\n') + 1, index - before.LastIndexOf('\n'), message);
    }

    [GeneratedRegex(@"\bproductId: (\w+)")]
    private static partial Regex Product();

    [GeneratedRegex(@"\bDynamic-CollectResource-(\w+)-\d")]
    private static partial Regex Collecting();

    [GeneratedRegex(@"^Dynamic-PurchaseCell-(\w+)")]
    private static partial Regex PurchasedLand();

    [GeneratedRegex(@"\bResourceEmitter:(?: \{|\n).*?\btype: (\w+)", RegexOptions.Singleline)]
    private static partial Regex Emitter();

    [GeneratedRegex(@"\b\w*[vV]fxs?(?:Type)?: \[?(Fx\w+)")]
    private static partial Regex Effect();
}
