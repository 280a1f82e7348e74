using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place where a bridge can be built. Its price lies on the shore where the hero is.</summary>
public sealed class Crossing : Component
{
    private const float ArmLength = 2.5f;           // metres; a way that ends so near to a place leads there
    private const float Lead = 3;                   // metres by which the other shore must be nearer to the hero before the price moves there
    private const float LookTime = 0.5f;            // seconds between two checks where the hero is

    [Authored] private LimitedResourceReceiverBase _site = null!;
    [Authored] private Transform _otherEnd = null!; // the shore on which the price does not lie now

    private Vector3 NearShore => _site.Transform.Position;
    private Vector3 FarShore => _otherEnd.Position;

    /// <summary>The bridge that the hero builds next to get to a place; null if none is needed, or none can be built.</summary>
    /// <param name="present">The bridge to which the hero is on his way already.</param>
    public static LimitedResourceReceiverBase? FindMissing(Vector3 goal, LimitedResourceReceiverBase? present = null)
    {
        var crossings = World.Current.FindAll<Crossing>();
        if (crossings.Count == 0 || Nearest.CanWalkTo(goal))
            return null;
        foreach (var crossing in crossings)
            crossing.FollowHero();
        var missing = crossings.FindAll(static crossing => !crossing._site.IsFull && Nearest.CanWalkTo(crossing.NearShore) && !Nearest.CanWalkTo(crossing.FarShore));
        if (missing.MinBy(crossing => Vector3.DistanceSquared(crossing.FarShore, goal)) is not { } best)
            return null;
        var alike = missing.FindAll(crossing => crossing.LeadsWhere(best));
        var most = alike.Max(static crossing => crossing._site.GetFillAmount());
        alike.RemoveAll(crossing => crossing._site.GetFillAmount() < most);
        var cheapest = alike.Min(static crossing => crossing._site.ResourcesRequired);
        alike.RemoveAll(crossing => crossing._site.ResourcesRequired > cheapest);
        if (alike.Count == 1)
            return alike[0]._site;
        // A player who gathers for one bridge already would wonder why he now needs another.
        if (present is not null && alike.Exists(crossing => crossing._site == present) && IsGatheringFor(present))
            return present;
        var next = Nearest.OnFoot(alike.Select(static crossing => (crossing._site.Transform, 0f)), present?.Transform);
        return alike.Find(crossing => crossing._site.Transform == next)?._site;
    }

    protected override void OnEnabled() => StartRoutine(Watch());

    private static bool IsGatheringFor(LimitedResourceReceiverBase site) =>
        site.ResourceSets.Exists(part => GameSaveData.Current.Backpack.GetResource(part.Type) is > 0 and var owned && owned < site.GetLeftAmount(part.Type));

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            FollowHero();
            yield return Wait.Seconds(LookTime);
        }
    }

    /// <summary>Moves the price to the hero's shore: he may have got there over other bridges.</summary>
    private void FollowHero()
    {
        if (_site is not { IsFull: false, Targets.Count: 0 } || Location.Instance?.PlayerCharacter is not { Agent.IsOnMesh: true } hero || !Nearest.CanWalkTo(FarShore))
            return;
        var here = hero.Transform.Position;
        if (!Nearest.CanWalkTo(NearShore) || Vector3.Distance(FarShore, here) < Vector3.Distance(NearShore, here) - Lead)
            (_site.Transform.Position, _otherEnd.Position) = (FarShore, NearShore);
    }

    private bool LeadsWhere(Crossing other) => World.Navigation.CanReach(FarShore, other.FarShore, ArmLength, NavMeshLayerMask.Walkable);
}
