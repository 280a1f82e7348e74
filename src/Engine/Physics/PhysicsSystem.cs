namespace Tidemark.Engine;

/// <summary>Colliders, bodies and rays.</summary>
public sealed partial class PhysicsSystem
{
    private readonly World _world;
    private readonly ColliderMap _map = new();
    private readonly TriggerPairs _triggers;
    private readonly List<Collider> _moved = [];
    private readonly List<Collider> _found = [];
    private readonly Dictionary<Mesh, TriangleTree> _trees = [];

    internal PhysicsSystem(World world)
    {
        _world = world;
        _triggers = new TriggerPairs(world, _map);
        Loose = new LooseBodies(this);
    }

    internal LooseBodies Loose { get; }

    /// <summary>The ground of an island or a cave; null while there is none.</summary>
    internal ISolidGround? Ground => _world.Find<ISolidGround>();

    internal void Step()
    {
        Loose.Step();
        PlaceMoved();
        _triggers.Step();
        Loose.ReportHits(_world);
    }

    /// <summary>Gives back what the simulation holds outside managed memory.</summary>
    internal void Dispose() => Loose.Dispose();

    internal void MarkChanged(Collider collider)
    {
        _triggers.MarkChanged(collider);
        if (collider.IsMoved)
            return;
        collider.IsMoved = true;
        _moved.Add(collider);
    }

    internal void Remove(Collider collider)
    {
        _triggers.Forget(collider);
        _map.Remove(collider);
    }

    /// <summary>Lets go of destroyed colliders. During a pause no physics step does so, and they would keep their level in memory.</summary>
    internal void ForgetGone()
    {
        _moved.RemoveAll(static collider => !collider.IsAlive());
        _found.Clear();
        _triggers.ForgetGone();
    }

    /// <summary>Appends the colliders whose boxes touch the area.</summary>
    internal void Find(in Bounds area, List<Collider> found)
    {
        PlaceMoved();
        _map.Find(area, _map.BeginSearch(), found);
        for (var i = found.Count - 1; i >= 0; i--)
        {
            if (!found[i].PlacedBounds.Overlaps(area))
                found.RemoveAt(i);
        }
    }

    internal TriangleTree TreeOf(Mesh mesh)
    {
        if (!_trees.TryGetValue(mesh, out var tree))
            _trees.Add(mesh, tree = new TriangleTree(mesh));
        return tree;
    }

    private void PlaceMoved()
    {
        foreach (var collider in _moved)
        {
            collider.IsMoved = false;
            if (!collider.IsActiveAndEnabled)
                continue;
            collider.Place();
            _map.Put(collider);
        }
        _moved.Clear();
    }
}
