using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Brings the player what he is owed. Whoever gives him something writes a <see cref="Debt"/> first and shows it then; what he has not
/// taken when a level ends, however it ends, is brought to him in the next one. A chest, and what his full backpack has refused, waits
/// where it lay.
/// </summary>
public static class Paymaster
{
    private const float Delay = 1;                      // seconds, so that he sees it
    private const float Overgrown = 15;                 // metres around a place that he can't reach any more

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
            var (hero, isHere) = (level.RealPlayerCurrentPosition, debt.Level == level.LevelName);
            if (!isHere && debt.Level.Length > 0 && GameSaveData.Current.CanComeBackTo(debt.Level))
                continue;
            if (debt.Chest is not null)
                OfferResource.Create(debt, isHere ? debt.Place : ChestPlace.Find(hero, -Vector3.UnitZ));
            else
                Lay(debt, amount, isHere ? FindPlace(debt.Place, hero) : hero);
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
        Level = FindWaitingPlace(),
        Place = place,
    });

    /// <summary>He had no room for these goods, or went away. They lie there until he takes them.</summary>
    public static Debt Leave(Resource goods) => GameSaveData.Current.Owe(new Debt
    {
        Goods = goods.Type,
        Amount = goods.Amount,
        From = goods.Placement,
        Level = FindLevel(),
        Place = goods.Transform.Position,
    });

    /// <summary>He goes to another level before all that he has knocked loose has followed him.</summary>
    public static void LeaveAll()
    {
        foreach (var goods in World.Current.Find<ResourceFactory>()?.ActiveProducts.ToList() ?? [])
            goods.StayBehind();
    }

    /// <summary>Whether refused goods may wait where they lie. From a cave they follow him.</summary>
    public static bool CanLeave => FindWaitingPlace().Length > 0;

    /// <summary>Who is on his way to another level takes it along.</summary>
    private static string FindWaitingPlace() => FindLevel() is var level && level == GameSaveData.Current.CurrentLocation ? level : "";

    /// <summary>Where goods may lie until he comes back. From a cave they follow him.</summary>
    private static string FindLevel() => Location.Instance is { IsIsland: true } or { Home: true } ? Location.Instance.LevelName : "";

    /// <summary>Where it lay, or beside that: a field may have grown again, and at his feet all of it would fill his backpack at once.</summary>
    private static Vector3 FindPlace(Vector3 place, Vector3 hero) => Nearest.CanWalkTo(place) ? place
        : World.Current.Navigation.TryReach(hero, place, Overgrown, NavMeshLayerMask.Walkable | NavMeshLayerMask.EnemyGround, out var beside) ? beside : hero;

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
