using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place where a bridge fits. While a mission leads over water, its arrow points to the bridge that is missing.</summary>
public sealed class Crossing : Component
{
    private const float ArmLength = 2.5f;           // metres

    [Authored] private LimitedResourceReceiverBase _site = null!;   // on the shore from which it is built
    [Authored] private Transform _middle = null!;

    private Vector3 NearShore => _site.Transform.Position;
    private Vector3 FarShore => 2 * _middle.Position - NearShore;

    /// <summary>
    /// The bridge that the hero builds next to get to a place: of those that lead to the same land the one that is begun, else the cheapest,
    /// and of these the nearest for him on foot. None when a way leads there already, or no bridge can be built.
    /// </summary>
    /// <param name="present">The one to which he is on his way already.</param>
    public static LimitedResourceReceiverBase? FindMissing(Vector3 goal, LimitedResourceReceiverBase? present = null)
    {
        var crossings = World.Current.FindAll<Crossing>();
        if (crossings.Count == 0 || Nearest.CanWalkTo(goal))
            return null;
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
        var next = Nearest.OnFoot(alike.Select(static crossing => (crossing._site.Transform, 0f)), present?.Transform);
        return alike.Find(crossing => crossing._site.Transform == next)?._site;
    }

    private bool LeadsWhere(Crossing other) => World.Navigation.CanReach(FarShore, other.FarShore, ArmLength, NavMeshLayerMask.Walkable);
}
