using System.Numerics;

namespace Tidemark.Game;

// What is thrown away lies some steps beside the player, and comes back only to who stops at it. What his tasks ask for goes last.
public sealed partial class InventoryScreen
{
    /// <summary>What goes is written down under this placement, and what comes back under the other.</summary>
    public const string DropPlacement = "inventory_screen_drop";
    public const string ReturnPlacement = "inventory_screen_dropped_resource";

    private const float DropDistance = 6;               // metres
    private const float DropSearch = 10;
    private const float Clearance = 5;                  // from where he gathers
    private const float Spread = 2;                     // how far the pieces fly apart
    private const float EmptyTime = 0.5f;               // seconds that an empty backpack is seen
    private const float HintTime = 0.8f;
    private const float KeptTime = 2;                   // to read why some of it is still there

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
        // What stays has to be chosen anew, lest a second tap throws it after the rest.
        _elements.ForEach(element => element.IsChosen = false);
        // Counted before anything goes, as one may be made of the other. Each removal shows the grid anew.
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
        Math.Max(GameSaveData.Current.Backpack.GetResource(type) - Provisions.Count(type), 0);

    // What lies at his feet until it fits would take the place at once, and he would think that nothing was thrown away. Nor does he want
    // the rest that he has left lying.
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

    /// <summary>
    /// The best place on one of the four sides of the player that can be walked to. A shore pushes some of them up to him, and at his
    /// goal or at the next tree he would stop and take it back, and what finds no room beside a rock or a house falls at his feet.
    /// </summary>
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
