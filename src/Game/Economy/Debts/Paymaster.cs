using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Brings the player what he is owed. Whoever gives him something writes a <see cref="Debt"/> first and shows it then; what he has not
/// taken when a level ends, however it ends, is brought to him in the next one, and a chest falls again where it lay.
/// </summary>
public static class Paymaster
{
    private const float Delay = 1;                      // seconds, so that he sees it
    private const float ChestDistance = 4.2f;           // metres from the hero

    /// <summary>What is due in a level that begins. What is given there later is shown by its givers.</summary>
    public static List<(Debt Debt, int Amount)> TakeStock() =>
        [.. GameSaveData.Current.Debts.Select(static debt => (debt, debt.Amount))];

    /// <summary>The hero has come.</summary>
    public static IEnumerator<Wait> Pay(List<(Debt Debt, int Amount)> due, Location level)
    {
        if (due.Count == 0)
            yield break;
        yield return Wait.Seconds(Delay);
        foreach (var (debt, amount) in due)
        {
            var hero = level.RealPlayerCurrentPosition;
            if (debt.Chest is null)
                Lay(debt, amount, hero);
            else if (debt.Level.Length == 0 || debt.Level == level.LevelName)
                OfferResource.Create(debt, debt.Level.Length == 0 ? hero - Vector3.UnitZ * ChestDistance : debt.Place);
        }
    }

    /// <summary>Goods that he will see in a moment; <see cref="Resource.CreateSet(Debt, Vector3, int)"/> shows them.</summary>
    public static Debt Owe(ResourceType type, int amount, string placement, bool isNeverWasted = false) =>
        GameSaveData.Current.Owe(new Debt { Goods = type, Amount = amount, From = placement, IsNeverWasted = isNeverWasted });

    /// <summary>Promises a chest that will fall. In a cave nobody may come by again, so it follows him from there.</summary>
    public static Debt OweChest(OfferResourceType chest, Vector3 place, string placement) => GameSaveData.Current.Owe(new Debt
    {
        Chest = chest,
        From = placement,
        Level = Location.Instance is { IsIsland: true } or { Home: true } ? Location.Instance.LevelName : "",
        Place = place,
    });

    private static void Lay(Debt debt, int amount, Vector3 place)
    {
        if (debt.IsExperience)
        {
            GameSaveData.Current.Settle(debt, amount);
            GameSaveData.Current.XP += amount;
            return;
        }
        if (debt.Item.Length == 0)
        {
            Resource.CreateSet(debt, place, amount);
            return;
        }
        for (; amount > 0; amount--)
            InventoryResource.Create(debt, place);
    }
}
