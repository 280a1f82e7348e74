using System.Numerics;

namespace Tidemark.Game.Tests;

// Ways that are not there yet: he builds a bridge, or cuts down what stands in his way.
internal sealed partial class Player
{
    private const int LongestCut = 60;                      // clumps

    private static bool IsInThicket => Island.ResourceEmitters.OfType<ResourceEmitter>().Any(source => source is { Busy: false, ResourceType: ResourceType.Bamboo, SceneObject.IsActiveInHierarchy: true }
        && Nearest.CanWalkTo(source.Transform.Position));

    /// <returns>Whether a way was opened.</returns>
    private bool OpenWay(Vector3 goal)
    {
        var isNew = false;
        for (var i = 0; i < LongestCut && IsHeroThere && IslandMissionsSet.Instance is not null && !Nearest.CanWalkTo(goal); i++)
        {
            if (Crossing.FindMissing(goal) is { } bridge)
                PayAt(bridge);
            else if (FindSources(source => source is { Busy: false, ResourceType: ResourceType.Bamboo }).MinBy(source => Distance(Place, source.Transform.Position) + Distance(source.Transform.Position, goal)) is { } thicket)
                CutDown(thicket);
            else
                return isNew;
            isNew = true;
        }
        return isNew;
    }

    /// <summary>Whether cold water or fire is there, or just about to come.</summary>
    private bool IsUnsafe(Vector3 place)
    {
        const float Caution = 0.2f;
        return World.FindAll<DamageZone>().Exists(zone => zone.GetComponent<Collider>() is { } danger
            && Vector3.Clamp(place, danger.Bounds.Min, danger.Bounds.Max with { Y = danger.Bounds.Max.Y + Caution }) == place);
    }

    /// <summary>Goes to goods that lie somewhere, as fish after the tide.</summary>
    /// <returns>Whether they ever lie anywhere.</returns>
    private bool PickUp(ResourceType type, Func<bool> isEnough)
    {
        var spots = World.FindAll<StaticResourceEmitter>().FindAll(spot => spot.ResourceType == type && Nearest.CanWalkTo(spot.Transform.Position));
        if (spots.Where(IsThere).MinBy(spot => Distance(Place, spot.Transform.Position)) is not { } next)
        {
            if (spots.Count > 0)
                Rest(1);
            return spots.Count > 0;
        }
        bool IsThere(StaticResourceEmitter spot) => spot.IsResourceReady && !IsUnsafe(spot.Transform.Position);
        WalkTo(next.Transform.Position, isOver: () => isEnough() || !IsThere(next));
        return true;
    }

    private void CutDown(ResourceEmitter thicket)
    {
        WalkTo(thicket.Transform.Position, 0.8f, () => thicket.Busy || thicket.IsAvailable(Hands));
        Stand(() => thicket.Health <= 0, 6);
    }

    /// <summary>Where nobody buys anything, he gets rid of his goods at the next site that takes some, or else at home.</summary>
    private void PayElsewhere()
    {
        if (TryPayAnywhere())
            return;
        var island = Level!;
        if (island == GameSaveData.LevelName)
            throw new StuckException($"Nobody takes his goods yet. {this}");
        GoTo(GameSaveData.LevelName);
        Sell();
        SpendCoins();
        GoTo(island);
        throw new StrayedException();
    }

    private bool TryPayAnywhere()
    {
        if (Island.Receivers.Where(site => site is { SceneObject.IsActiveInHierarchy: true, IsFull: false, IsLocked: false } && HasSomethingFor(site) && Nearest.CanWalkTo(site.Transform.Position))
            .MinBy(site => Distance(site.Transform.Position, Place)) is not { } site)
            return false;
        WalkTo(site.Transform.Position);
        Stand(() => site.IsFull || !HasSomethingFor(site), 20);
        return true;
    }

    /// <summary>Pays one of several sites: one that the hero can reach, and of those the cheapest and nearest.</summary>
    private void PayAny(List<LimitedResourceReceiverBase> sites) =>
        PayAt(sites.Where(site => !site.IsFull).OrderBy(site => !Nearest.CanWalkTo(site.Transform.Position)).ThenBy(site => site.ResourcesRequired)
            .ThenBy(site => Distance(site.Transform.Position, Place)).First());
}
