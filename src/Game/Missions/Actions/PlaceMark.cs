using System.Numerics;

namespace Tidemark.Game;

/// <summary>The arrow that shows the player where to go, and the silhouette of a building that is still missing there.</summary>
internal sealed class PlaceMark
{
    private HintArrow? _arrow;
    private ObjectSilhouette? _silhouette;

    public bool HasArrow => _arrow.IsAlive();

    /// <summary>The place that the player is shown: the mission's own, or one to which he has to go first.</summary>
    public Transform? Target { get; private set; }

    /// <summary>Where the player has to go: to the <see cref="Target"/> itself, or to the pad where he pays for it.</summary>
    public Transform? Goal { get; private set; }

    /// <summary>A bridge that the player has to build on the way. The arrow hangs over its site.</summary>
    public LimitedResourceReceiverBase? Bridge { get; private set; }

    /// <param name="arrowOffset">From the <see cref="Goal"/> to the tip of the arrow. Without it the arrow hangs right over the goal.</param>
    /// <param name="isFirst">Whether the camera is about to fly to the target. If the site there is still hidden, the arrow waits for <see cref="Arrive"/>.</param>
    public void Show(Transform target, Vector3? arrowOffset, bool isFirst)
    {
        // Trees, rocks and crops have no site of their own. A search from there would find the site of their land.
        var site = target.GetComponentInParent<BaseResourceEmitter>(includeInactive: true) is not null ? null
            : target.GetComponentInChildren<UnlockableByResource>(includeInactive: true) ?? target.GetComponentInParent<UnlockableByResource>(includeInactive: true);
        Target = target;
        Goal = site is { Object.IsActive: false, Receiver: { } receiver } ? receiver.Transform : target;
        Bridge = Crossing.FindMissing(Goal.Position, Guide.Current.Bridge);
        _arrow = Bridge is null ? HintArrow.Create(Goal, arrowOffset) : HintArrow.Create(Bridge.Transform);
        if (site is not { Object.IsActive: false } || site.Object.GetComponent<Land>() is not null)
            return;
        _silhouette?.Destroy();
        _silhouette = ObjectSilhouette.Create(site);
        _arrow.IsEarly = isFirst && !site.SceneObject.IsActiveInHierarchy;
    }

    /// <summary>Called when the camera arrives at the target, or stays with the hero after all. If the arrow has waited for that, it appears now.</summary>
    public void Arrive() => _arrow?.IsEarly = false;

    public void Remove()
    {
        RemoveArrow();
        _silhouette?.Destroy();
        _silhouette = null;
    }

    /// <summary>Removes the arrow, but leaves the silhouette.</summary>
    public void RemoveArrow()
    {
        if (_arrow.IsAlive())
            _arrow.Destroy();
        (_arrow, Target, Goal, Bridge) = (null, null, null, null);
    }
}
