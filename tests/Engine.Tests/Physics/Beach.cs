using System.Numerics;

namespace Tidemark.Engine.Tests;

/// <summary>A level for tests of physics: spheres that watch, and bodies that walk about.</summary>
internal sealed class Beach : IDisposable
{
    public World World { get; } = new() { ThrowsErrors = true };

    public void Dispose() => World.Dispose();

    /// <summary>A volume with a radius of one metre that writes down its visitors.</summary>
    public TriggerLog Area(Vector3 place, string layer = "PlayerTrigger", string name = "area")
    {
        var area = Place(name, place, layer);
        area.AddComponent<SphereCollider>(sphere => (sphere.Radius, sphere.IsTrigger) = (1, true));
        return area.AddComponent<TriggerLog>();
    }

    /// <summary>A small solid body of its own.</summary>
    public SceneObject Walker(Vector3 place, string layer = "Player", string name = "crab")
    {
        var walker = Place(name, place, layer);
        walker.AddComponent<RigidBody>();
        walker.AddComponent<SphereCollider>(sphere => sphere.Radius = 0.25f);
        return walker;
    }

    public BoxCollider Wall(Vector3 place, Vector3 size, string layer = "Default", string name = "wall") =>
        Place(name, place, layer).AddComponent<BoxCollider>(box => box.Size = size);

    public SceneObject Place(string name, Vector3 place, string layer = "Default", SceneObject? parent = null)
    {
        var placed = World.CreateObject(name, parent?.Transform);
        placed.Transform.LocalPosition = place;
        placed.Layer = Layers.IndexOf(layer);
        return placed;
    }
}
