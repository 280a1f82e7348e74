namespace Tidemark.Engine;

/// <summary>Knows which colliders touch which triggers, and reports the changes.</summary>
internal sealed class TriggerPairs(World world, ColliderMap map)
{
    private readonly List<Collider> _changed = [];
    private readonly List<Collider> _found = [];
    private readonly List<Collider> _met = [];
    private readonly List<TriggerPair> _exits = [];
    private readonly List<TriggerPair> _enters = [];
    private readonly List<TriggerPair> _staying = [];
    private readonly Stack<TriggerPair> _spare = new();
    private long _lastNumber;

    /// <summary>Lets the collider be compared with its neighbours in the next step.</summary>
    public void MarkChanged(Collider collider)
    {
        if (collider.IsChanged)
            return;
        collider.IsChanged = true;
        _changed.Add(collider);
    }

    /// <summary>Forgets a collider that is switched off. Nobody is told that it has left a trigger.</summary>
    public void Forget(Collider collider)
    {
        foreach (var pair in collider.Pairs)
        {
            pair.IsForgotten = true;
            pair.Other(collider).Pairs.Remove(pair);
        }
        collider.Pairs.Clear();
    }

    /// <inheritdoc cref="PhysicsSystem.ForgetGone"/>
    public void ForgetGone()
    {
        _changed.RemoveAll(static collider => !collider.IsAlive());
        _staying.RemoveAll(static pair => pair.IsForgotten);
        _found.Clear();
        _met.Clear();
        _exits.Clear();
        _enters.Clear();
    }

    public void Step()
    {
        _exits.Clear();
        _enters.Clear();
        var lastNumber = _lastNumber;
        foreach (var collider in _changed)
        {
            collider.IsChanged = false;
            if (collider.IsActiveAndEnabled)
                Compare(collider);
        }
        _changed.Clear();

        // Exits come first: a body that changes from one area to the next must not be in both.
        _exits.Sort(static (a, b) => a.Number.CompareTo(b.Number));
        foreach (var pair in _exits)
        {
            if (pair.IsForgotten)
                continue;
            pair.Part();
            _staying.Remove(pair);
            // Nobody was told of a contact that began in this same step, so nobody is told of its end.
            if (pair.Number <= lastNumber)
                world.ReportTrigger(TriggerPhase.Exit, pair.First, pair.Second);
            pair.LetGo();
            _spare.Push(pair);
        }
        foreach (var pair in _enters)
        {
            if (!pair.IsForgotten && !pair.HasLeft)
                world.ReportTrigger(TriggerPhase.Enter, pair.First, pair.Second);
        }
        _staying.RemoveAll(static pair => pair.IsForgotten);
        foreach (var pair in _staying)
        {
            if (pair.Number <= lastNumber && !pair.IsForgotten)
                world.ReportTrigger(TriggerPhase.Stay, pair.First, pair.Second);
        }
    }

    private void Compare(Collider collider)
    {
        var search = map.BeginSearch();
        collider.SeenBy = search;
        foreach (var pair in collider.Pairs)
        {
            var other = pair.Other(collider);
            other.SeenBy = search;
            if (pair.HasLeft || Touches(collider, other))
                continue;
            pair.HasLeft = true;
            _exits.Add(pair);
        }

        _found.Clear();
        map.Find(collider.PlacedBounds, search, _found);
        _met.Clear();
        foreach (var other in _found)
        {
            if (Touches(collider, other))
                _met.Add(other);
        }
        // Sorted by the age of the colliders: their order in the map depends on which of them moved last.
        if (_met.Count > 1)
            _met.Sort(static (a, b) => a.Serial.CompareTo(b.Serial));
        foreach (var other in _met)
        {
            var pair = _spare.TryPop(out var spare) ? spare : new TriggerPair();
            pair.Form(collider, other, ++_lastNumber);
            _enters.Add(pair);
            if (WantsStays(collider) || WantsStays(other))
                _staying.Add(pair);
        }
    }

    /// <summary>Whether a component of the collider or of its body wants to hear in each step that a contact goes on.</summary>
    private static bool WantsStays(Collider collider) => WantsStays(collider.SceneObject) || WantsStays(collider.PlacedBody!);

    private static bool WantsStays(SceneObject place)
    {
        foreach (var component in place.Components)
        {
            if (component.Kind.Has(Callbacks.TriggerStay))
                return true;
        }
        return false;
    }

    private static bool Touches(Collider a, Collider b) =>
        (a.HasRigidBody || b.HasRigidBody) && (a.IsTrigger || b.IsTrigger) && a.PlacedBounds.Overlaps(b.PlacedBounds)
        && a.PlacedBody != b.PlacedBody && Layers.Meet(a.SceneObject.Layer, b.SceneObject.Layer) && Overlap(a, b);

    /// <summary>Two meshes never touch: both are ground or walls.</summary>
    private static bool Overlap(Collider a, Collider b) => b is ConvexCollider convex ? a.Overlaps(convex.Hull) : a is ConvexCollider own && b.Overlaps(own.Hull);
}
