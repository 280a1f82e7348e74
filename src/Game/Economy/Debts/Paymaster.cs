using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Brings the player what he is owed. Code that gives him something writes a <see cref="Debt"/> first, and only then shows the gift. What he
/// has not taken when a level ends, however it ends, is brought to him in the next one. A chest, and what his full backpack has refused, waits
/// where it lay, if he can come back there.
/// </summary>
public static class Paymaster
{
    private const float Delay = 1;                      // seconds after the start of a level, so that the player sees his goods fall
    private const float Overgrown = 15;                 // metres that goods move at most, to ground that the hero can reach, after a field has grown over them

    /// <summary>The debts that are due when a level begins. What the player earns there later is not among them: the code that gives it also shows it.</summary>
    public static List<(Debt Debt, int Amount)> TakeStock() =>
        [.. GameSaveData.Current.Debts.Select(static debt => (debt, debt.Amount))];

    /// <summary>Gives the hero what is due, a moment after he has come to the level.</summary>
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

    /// <summary>Notes goods that the player will see in a moment; <see cref="Resource.CreateSet(Debt, Vector3, int)"/> shows them.</summary>
    public static Debt Owe(ResourceType type, int amount, string placement, bool isNeverWasted = false) =>
        GameSaveData.Current.Owe(new Debt { Goods = type, Amount = amount, From = placement, IsNeverWasted = isNeverWasted });

    /// <summary>Notes a chest that will fall. From a cave it follows the player, as he may never come by again.</summary>
    public static Debt OweChest(OfferResourceType chest, Vector3 place, string placement) => GameSaveData.Current.Owe(new Debt
    {
        Chest = chest,
        From = placement,
        Level = FindWaitingPlace(),
        Place = place,
    });

    /// <summary>Notes goods for which the hero had no room, or which he left behind. They lie there until he takes them; only from a cave they follow him.</summary>
    public static Debt Leave(Resource goods) => GameSaveData.Current.Owe(new Debt
    {
        Goods = goods.Type,
        Amount = goods.Amount,
        From = goods.Placement,
        Level = FindLevel(),
        Place = goods.Transform.Position,
    });

    /// <summary>To be called when the hero goes to another level: keeps the goods that he has knocked loose and that have not followed him yet.</summary>
    public static void LeaveAll()
    {
        foreach (var goods in World.Current.Find<ResourceFactory>()?.ActiveProducts.ToList() ?? [])
            goods.StayBehind();
    }

    /// <summary>Whether goods for which the hero has no room may wait where they lie. Out of a cave they follow him instead.</summary>
    public static bool CanLeave => FindWaitingPlace().Length > 0;

    /// <summary>The level in which goods wait. Empty in a cave, and while the hero is on his way to another level: then they go with him.</summary>
    private static string FindWaitingPlace() => FindLevel() is var level && level == GameSaveData.Current.CurrentLocation ? level : "";

    /// <summary>The level in which goods may lie until the hero comes back. Empty in a cave: from there they follow him.</summary>
    private static string FindLevel() => Location.Instance is { IsIsland: true } or { Home: true } ? Location.Instance.LevelName : "";

    /// <summary>Where the goods lay, or beside that place if a field has grown over it. Not at the hero's feet, where they would fill his backpack at once.</summary>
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
