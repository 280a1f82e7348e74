/*
 * Tests copying a tree of objects with Instantiate, and the way a child's placement follows its
 * parent. The test runner builds a new instance, and so a new world, for each test, and Dispose
 * closes it. ThrowsErrors is on, so that an error inside a component reaches the test. Links and
 * Note exist to be copied: between them they hold references, nested collections and a plain
 * counter.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class CopyTests : IDisposable
{
    private readonly World _world = new() { ThrowsErrors = true };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void ACopyStandsOnItsOwn()
    {
        var outside = _world.CreateObject("outside").AddComponent<Links>();
        var gone = _world.CreateObject("gone").AddComponent<Links>();
        var root = _world.CreateObject("root");
        var inside = _world.CreateObject("inside", root.Transform).AddComponent<Links>();
        var links = root.AddComponent<Links>();
        links.Friend = inside;
        // Three kinds of reference: inside lies within the copied tree and must become its twin,
        // gone is destroyed before the copy and must drop out, and outside must stay the same
        // object.
        links.Friends = [inside, gone, outside];
        links.Notes = new() { ["x"] = new() { Words = ["a"], Place = inside.SceneObject } };
        links.Count = 5;
        links.Enabled = false;
        root.Transform.LocalPosition = new Vector3(1, 2, 3);
        root.Layer = 3;
        // Destroying takes effect at the end of the tick, so the Tick must run before the copy is
        // made.
        _world.Destroy(gone.SceneObject);
        _world.Tick();

        var copy = _world.Instantiate(links, outside.Transform);
        var twin = copy.SceneObject.Find("inside")!.GetComponent<Links>()!;
        Assert.Same(twin, copy.Friend);
        Assert.Equal([twin, outside], copy.Friends);
        Assert.Same(twin.SceneObject, copy.Notes["x"].Place);
        copy.Notes["x"].Words.Add("b");
        Assert.Single(links.Notes["x"].Words);

        // What content cannot set starts afresh.
        Assert.Equal(0, copy.Count);
        Assert.Equal((false, 3, new Vector3(1, 2, 3)), (copy.Enabled, copy.SceneObject.Layer, copy.Transform.LocalPosition));
    }

    [Fact]
    public void PlacesFollowTheParentUnlessToldOtherwise()
    {
        var parent = _world.CreateObject("parent").Transform;
        parent.LocalPosition = new Vector3(10, 0, 0);
        parent.LocalRotation = Vectors.Turn(0, 90, 0);
        parent.LocalScale = new Vector3(2);
        var child = _world.CreateObject("child").Transform;
        child.LocalPosition = new Vector3(1, 0, 1);

        child.SetParent(parent);
        AssertNear(new Vector3(1, 0, 1), child.Position);
        // Keeping the world size under a parent of scale 2 means halving the local scale.
        Assert.Equal(0.5f, child.LocalScale.X);
        var version = child.Version;
        parent.Position += Vector3.UnitY;
        Assert.True(child.Version > version);
        AssertNear(new Vector3(1, 1, 1), child.Position);

        child.SetParent(null);
        child.SetParent(parent, keepWorldPlacement: false);
        // The child kept (1, 1, 1) as its local place. The parent scales that to (2, 2, 2), turns
        // it to (2, 2, -2) and adds its own (10, 1, 0).
        AssertNear(new Vector3(12, 3, -2), child.Position);
        // A positive turn is clockwise from above: ahead becomes right.
        AssertNear(Vector3.UnitX, parent.Forward);
        AssertNear(child.LocalPosition, parent.InverseTransformPoint(child.Position));

        // A zero direction gives no heading, so the parent must keep the one it has.
        parent.LookAlong(Vector3.Zero, Vector3.UnitY);
        AssertNear(Vector3.UnitX, parent.Forward);
        parent.LookAt(parent.Position + Vector3.UnitZ);
        AssertNear(Vector3.UnitZ, parent.Forward);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"expected {expected}, got {actual}");

    public sealed class Links : Component
    {
        [Authored] public Links? Friend;
        [Authored] public List<Links> Friends = [];
        [Authored] public Dictionary<string, Note> Notes = [];
        public int Count;
    }

    public sealed class Note
    {
        [Authored] public List<string> Words = [];
        [Authored] public SceneObject? Place;
    }
}
