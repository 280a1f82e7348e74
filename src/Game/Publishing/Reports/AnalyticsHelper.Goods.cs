using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tidemark.Game;

// What the player gets and spends.
public static partial class AnalyticsHelper
{
    /// <param name="total">How much the player has now.</param>
    /// <param name="difference">How much he got; below 0 if he spent it.</param>
    /// <param name="placement">Where the money came from or went to.</param>
    public static void OnCurrencyChanged(Currency currency, int total, int difference, string placement)
    {
        if (difference == 0 || string.IsNullOrEmpty(placement))
            return;
        var (amount, before) = (Math.Abs(difference), total - difference);
        switch (currency, difference > 0)
        {
            case (Currency.Gold, true):
                Kit.TrackHardIncome(amount, before, placement);
                break;
            case (Currency.Gold, false):
                Kit.TrackHardOutcome(amount, before, placement);
                break;
            case (Currency.Money, true):
                Kit.TrackSoftIncome(amount, before, placement);
                break;
            case (Currency.Money, false):
                Kit.TrackSoftOutcome(amount, before, placement);
                break;
            case (_, var isIncome):
                Kit.TrackEvent($"{currency}_{(isIncome ? "income" : "outcome")}", amount, before, placement, ReportContext.Mission);
                break;
        }
    }

    /// <summary>Reports that the player got or spent goods.</summary>
    public static void TrackResource(ResourceType type, int total, int difference, string placement)
    {
        var amount = Math.Abs(difference);
        TrackTexts("resource_movement", new JObject
        {
            ["movement"] = difference > 0 ? "income" : "outcome",
            ["resource"] = type.ToString(),
            ["amount"] = amount,
            ["amount_total"] = total - difference,
            ["source"] = placement,
        }.ToString(Formatting.None), ReportContext.Mission);
        if (placement == RestoreItemsPlacement)
            Now.LostItemsRestored?.Invoke();
        EditorDebug.Log($"[Analytics] Resource track [{type}: {total}({(difference > 0 ? "+" : "-")}{amount}) :: {placement}]");
    }

    /// <summary>Reports a new item or blueprint of the player.</summary>
    public static void TrackItem(string id) => Kit.TrackItem(id);

    public static void EquipmentUpgraded(EquipmentItem item) => TrackTexts("item_upgraded", item.ID, ReportContext.GetItemUpgrade(item));
    public static void OpenChest(string placement) => TrackWithState("chest_pickup", text: placement);
}
