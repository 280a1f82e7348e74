using System.Numerics;

namespace Tidemark.Game;

/// <summary>Marks a place for the player: with an arrow over it, or over the bridge that is missing on the way, and with the shape of what will stand there.</summary>
internal sealed class PlaceMark
{
    private HintArrow? _arrow;
    private ObjectSilhouette? _silhouette;

    public bool HasArrow => _arrow.IsAlive();

    /// <summary>The marked place; none while there is no arrow.</summary>
    public Transform? Target { get; private set; }

    /// <summary>Where the player stands to use the <see cref="Target"/>. His way may lead over the <see cref="Bridge"/> first.</summary>
    public Transform? Goal { get; private set; }

    /// <summary>The missing bridge under the arrow.</summary>
    public LimitedResourceReceiverBase? Bridge { get; private set; }

    /// <param name="arrowOffset">From the <see cref="Goal"/> to the tip of the arrow; none for an arrow right over it.</param>
    /// <param name="isFirst">Whether the camera is about to fly there. The site may appear only when the camera arrives.</param>
    public void Show(Transform target, Vector3? arrowOffset, bool isFirst)
    {
        // The site may still be hidden, as it may appear only when the camera arrives. A tree, rock or crop has no site: only that of the land on which it grows would be found.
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

    /// <summary>Notes that the thing at which the arrow points is there by now.</summary>
    public void Arrive() => _arrow?.IsEarly = false;

    public void Remove()
    {
        RemoveArrow();
        _silhouette?.Destroy();
        _silhouette = null;
    }

    /// <summary>Removes the arrow, but leaves the shape of what will stand there.</summary>
    public void RemoveArrow()
    {
        if (_arrow.IsAlive())
            _arrow.Destroy();
        (_arrow, Target, Goal, Bridge) = (null, null, null, null);
    }
}
