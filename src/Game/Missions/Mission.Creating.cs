using System.Globalization;

namespace Tidemark.Game;

// Missions are copies of templates. Some say in their id what they ask for, as "Dynamic-CollectResource-Wood-20" does.
public sealed partial class Mission
{
    private const string CollectTemplate = "CollectResource";
    private const string PurchaseTemplate = "PurchaseCell";

    /// <summary>Makes a mission from its template; null if the id is wrong.</summary>
    public static Mission? Create(string level, string missionId, Transform parent)
    {
        var mission = missionId.StartsWith(MissionsManager.Dynamic, StringComparison.Ordinal)
            ? CreateDynamic(missionId, parent)
            : Copy(level, missionId, parent);
        mission?.Id = missionId;
        return mission;
    }

    private static Mission? CreateDynamic(string id, Transform parent)
    {
        switch (id.Split('-'))
        {
            case [_]:
                return null;
            case [var folder, CollectTemplate, var name, var number, ..] when Enum.TryParse<ResourceType>(name, out var type)
                && int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out var count):
                if ((Copy(folder, id, parent) ?? Copy(folder, CollectTemplate, parent)) is not { Condition: CollectResourceMissionCondition goods } gathering)
                    break;
                (goods.ResourceType, goods.TargetValue) = (type, count);
                gathering._descriptionKey = CollectResourceMissionCondition.GetLocalizationKey(type) ?? "";
                return gathering;
            case [var folder, PurchaseTemplate, var product, ..] when GameSettings.Instance.ContainsProduct(product):
                if ((Copy(folder, id, parent) ?? Copy(folder, PurchaseTemplate, parent)) is not { Condition: AnyPurchaseMissionCondition site } buying)
                    break;
                site.ProductId = product;
                // Some pieces of land have a name. For these the card says, for example, "Raise Apple Cove".
                if ($"purchase_{product.ToLowerInvariant()}_key" is var key && LocalizationService.Instance is { IsReady: true } texts && texts.HasLocalizedString(key))
                    buying._descriptionKey = key;
                return buying;
        }
        Log.Error($"Wrong mission {id}");
        return null;
    }

    private static Mission? Copy(string level, string name, Transform parent) =>
        MissionsManager.GetMissionAsset(level, name) is { } template ? World.Current.Instantiate(template, parent) : null;
}
