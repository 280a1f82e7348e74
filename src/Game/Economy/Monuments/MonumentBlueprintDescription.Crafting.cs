namespace Tidemark.Game;

// Putting fossils together.
public sealed partial class MonumentBlueprintDescription
{
    private const string MissingPartsKey = "not_enough_monument_parts_key";
    private const float MessageTime = 0.8f;         // seconds

    private static GameSaveData Save => GameSaveData.Current;

    public bool CanCraft => IsEnoughParts(out _) && IsHeld(GameSettings.Instance.GetBlueprintCraftPrice(BlueprintId));

    /// <param name="parts">The fossils that the monument takes.</param>
    public bool IsEnoughParts(out List<GameSettings.ResourceSet> parts)
    {
        parts = GameSettings.Instance.GetProductPrice(BlueprintProductId);
        return parts.TrueForAll(IsHeld);
    }

    /// <summary>Spends the fossils and the price, and gives the blueprint.</summary>
    /// <param name="hint">A player who cannot pay may be asked whether he wants to see where he gets more. This is called with true if he then sees it, else with false.</param>
    public bool TryCraftBlueprint(Action<bool>? hint)
    {
        if (Save.IsProductBlueprintPurchased(BlueprintId))
            return false;
        if (!IsEnoughParts(out var parts))
        {
            AlertsService.Instance.ShowMessage("", MissingPartsKey, MessageTime);
            return false;
        }
        var price = GameSettings.Instance.GetBlueprintCraftPrice(BlueprintId);
        if (!IsHeld(price))
        {
            ShowHint(price.Type, hint);
            return false;
        }
        Spend(price);
        foreach (var part in parts)
        {
            Spend(part);
            Save.UsedFossils.Add(part.Type);
        }
        Save.PurchaseBlueprintProduct(BlueprintId);
        GameEventLog.Log(GameEventType.FossilBlueprintPurchase, BlueprintId);
        return true;
    }

    private static bool IsHeld(GameSettings.ResourceSet part) => Save.GetResource(ResourceStorage.PlayerStorageName, part.Type) >= part.Count;
    private static void Spend(GameSettings.ResourceSet part) => Save.RemoveResource(ResourceStorage.PlayerStorageName, part.Type, part.Count, Placement);

    private static void ShowHint(ResourceType missing, Action<bool>? hint)
    {
        switch (missing)
        {
            case ResourceType.Money:
                NotEnough.Money();
                break;
            case ResourceType.Gold or ResourceType.Scroll:
                NotEnough.ShowAdvancedHint(missing, hint, showStore: true);
                break;
            case ResourceType.Map:
                NotEnough.Maps(hint);
                break;
            default:
                NotEnough.Resources();
                break;
        }
    }
}
