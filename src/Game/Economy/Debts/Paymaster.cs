using System.Numerics;

namespace Tidemark.Game;

/// <summary>Brings the player what he is owed. Code that gives him something writes a <see cref="Debt"/> first, so that nothing is lost if the level ends.</summary>
public static class Paymaster
{
    private const float Delay = 1;                      // seconds after the start of a level, so that the player sees his goods fall
    private const float Overgrown = 15;                 // metres that goods may move if a field has grown over them

    /// <summary>The debts with which a level begins.</summary>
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

    /// <summary>Notes a chest that will fall.</summary>
    public static Debt OweChest(OfferResourceType chest, Vector3 place, string placement) => GameSaveData.Current.Owe(new Debt
    {
        Chest = chest,
        From = placement,
        Level = FindWaitingPlace(),
        Place = place,
    });

    /// <summary>Notes goods for which the hero had no room, or which he left behind.</summary>
    public static Debt Leave(Resource goods) => GameSaveData.Current.Owe(new Debt
    {
        Goods = goods.Type,
        Amount = goods.Amount,
        From = goods.Placement,
        Level = FindLevel(),
        Place = goods.Transform.Position,
    });

    /// <summary>Keeps the goods that still lie around when the hero goes to another level.</summary>
    public static void LeaveAll()
    {
        foreach (var goods in World.Current.Find<ResourceFactory>()?.ActiveProducts.ToList() ?? [])
            goods.StayBehind();
    }

    /// <summary>Whether goods for which the hero has no room may wait where they lie.</summary>
    public static bool CanLeave => FindWaitingPlace().Length > 0;

    /// <summary>The level in which a chest or goods may wait for the hero. Empty while he is in a cave or on his way to another level: then they follow him.</summary>
    private static string FindWaitingPlace() => FindLevel() is var level && level == GameSaveData.Current.CurrentLocation ? level : "";

    /// <summary>The level in which goods may lie until the hero comes back; empty in a cave.</summary>
    private static string FindLevel() => Location.Instance is { IsIsland: true } or { Home: true } ? Location.Instance.LevelName : "";

    /// <summary>Where the goods lay, or nearby if a field has grown over them.</summary>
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
