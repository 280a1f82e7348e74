using System.Numerics;

namespace Tidemark.Game;

// Goods that the player throws away land some steps beside the hero.
public sealed partial class InventoryScreen
{
    public const string DropPlacement = "inventory_screen_drop";
    public const string ReturnPlacement = "inventory_screen_dropped_resource";

    private const float DropDistance = 6;               // metres
    private const float DropSearch = 10;
    private const float Clearance = 5;                  // metres that dropped goods should lie from any tree; waiting goods so near to the hero are moved to the dropped ones
    private const float Spread = 2;                     // metres around the dropped goods that should be free ground, as the pieces fly apart
    private const float EmptyTime = 0.5f;               // seconds that an empty backpack is seen before the screen closes
    private const float HintTime = 0.8f;
    private const float KeptTime = 2;                   // seconds to read why some of the goods are kept

    private static readonly Vector3[] Sides = [-Vector3.UnitZ, Vector3.UnitZ, -Vector3.UnitX, Vector3.UnitX];

    private List<ResourceType> FindChosen() =>
        [.. _elements.Where(element => element.IsChosen && element.ResourceType != ResourceType.None).Select(element => element.ResourceType)];

    private void Drop()
    {
        var chosen = FindChosen();
        if (chosen.Count == 0)
            AlertsService.Instance.ShowHint(null, "select_resources_to_drop_key", HintTime);
        else
            Drop(chosen);
    }

    private void Drop(List<ResourceType> chosen)
    {
        var backpack = GameSaveData.Current.Backpack;
        var place = FindDropPlace();
        var hasSpare = chosen.Exists(type => CountSpare(type) > 0);
        // Nothing stays chosen, or a second tap would throw away what was kept for a task.
        _elements.ForEach(element => element.IsChosen = false);
        // All amounts are counted first: a task may need more wood once the planks are gone.
        foreach (var (type, amount) in chosen.ConvertAll(type => (type, hasSpare ? CountSpare(type) : backpack.GetResource(type))))
        {
            if (amount == 0)
                continue;
            PutAsideWhatWaits(type, place);
            Resource.CreateSet(type, place, amount, ResourceBehaviourType.ThrownAway, ReturnPlacement);
            backpack.RemoveResource(type, amount, DropPlacement);
        }
        if (chosen.Exists(type => backpack.GetResource(type) > 0))
            AlertsService.Instance.ShowHint(null, "rest_for_tasks_key", KeptTime);
        FeedbacksLibrary.Instance?.ChestOpened.Play();
        if (backpack.ResourcesTotal == 0)
            World.Tweens.Sequence().AppendInterval(EmptyTime).AppendCallback(Close).SetTarget(this).SetUnscaled();
    }

    private static int CountSpare(ResourceType type) =>
        Math.Max(GameSaveData.Current.Backpack.GetResource(type) - Math.Max(Provisions.Count(type), Needs.Of(type).ToSell), 0);

    // Goods of this kind at the hero's feet would fill the free room in the backpack at once, so they are moved to the dropped ones.
    private void PutAsideWhatWaits(ResourceType type, Vector3 place)
    {
        var player = Location.Instance?.RealPlayerCurrentPosition ?? default;
        foreach (var pickup in ResourceFactory.Instance.ActiveProducts.ToList())
        {
            var position = pickup.Transform.Position;
            if (pickup.Type != type || pickup.WasCollected)
                continue;
            if (!pickup.IsOwed || !pickup.IsReadyToCollect() || Vector3.Distance(position, player) > Clearance)
            {
                pickup.Disown();
                continue;
            }
            var aside = World.Random.InCircle();
            pickup.PutAside(new Vector3(place.X + aside.X, position.Y, place.Z + aside.Y));
        }
    }

    /// <summary>Finds free ground some steps from the hero, where he will hardly stop and take the goods back.</summary>
    private Vector3 FindDropPlace()
    {
        var player = Location.Instance?.RealPlayerCurrentPosition ?? default;
        var way = World.Find<HintArrow>() is { } arrow && arrow.Goal != player ? Vector3.Normalize(arrow.Goal - player) : Vector3.Zero;
        var trees = World.FindAll<ResourceEmitter>();
        Vector3? best = null;
        foreach (var side in Sides)
        {
            if (World.Navigation.TryReach(player, player + side * DropDistance, DropSearch, NavMeshLayerMask.Walkable, out var point)
                && (best is null || Miss(point) < Miss(best.Value)))
            {
                best = point;
            }
        }
        return best ?? player - Vector3.UnitZ * DropDistance;

        float Miss(Vector3 point) => MathF.Abs(Vector3.Distance(point, player) - DropDistance) + MathF.Max(Vector3.Dot(point - player, way), 0)
            + trees.Select(tree => MathF.Max(Clearance - Vector3.Distance(tree.Transform.Position, point), 0)).DefaultIfEmpty().Max()
            + Sides.Sum(side => MissGround(point + side * Spread));
    }

    private float MissGround(Vector3 place) =>
        World.Navigation.TrySample(place, Spread, NavMeshLayerMask.Walkable, out var ground) ? Vector3.Distance(ground with { Y = 0 }, place with { Y = 0 }) : Spread;
}
