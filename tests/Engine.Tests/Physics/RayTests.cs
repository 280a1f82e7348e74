/*
 * Tests ray casts and closest points against each kind of collider and against solid ground.
 * Objects are placed with a Beach, mostly along the x axis, so that the expected distances can be
 * read off their sizes. Several tests move things and cast again without a tick, since queries
 * must see the present state. Shape supplies the model for mesh colliders, here and in the tests
 * of loose bodies.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class RayTests : IDisposable
{
    private readonly Beach _beach = new();

    public void Dispose() => _beach.Dispose();

    /// <summary>
    /// The last value is the distance from the origin to the front of a shape centred at x = 10: 10
    /// minus its half width, so 10 - 1.5 = 8.5 for the sphere.
    /// </summary>
    public static TheoryData<string, Action<SceneObject>, float> Shapes => new()
    {
        { "box", place => place.AddComponent<BoxCollider>(box => box.Size = new Vector3(2, 4, 2)), 9 },
        { "plane", place => place.AddComponent<BoxCollider>(box => box.Size = new Vector3(0, 4, 2)), 10 },
        { "sphere", place => place.AddComponent<SphereCollider>(sphere => sphere.Radius = 1.5f), 8.5f },
        { "capsule", place => place.AddComponent<CapsuleCollider>(capsule => (capsule.Radius, capsule.Height) = (0.5f, 4)), 9.5f },
        { "mesh", place => { place.AddComponent<Shape>(); place.AddComponent<MeshCollider>(); }, 9 },
    };

    [Fact]
    public void ARayFindsWhatHasRisenInItsPlace()
    {
        var lift = _beach.Place("Lift", new Vector3(10, 0, 2));
        lift.AddComponent<BoxCollider>();
        _beach.World.Tick();
        // There is no tick after the move, so the ray has to find the lift where it is now and not
        // where the last tick saw it.
        lift.Transform.Position += 30 * Vector3.UnitY;
        Assert.True(_beach.World.Physics.Raycast(new Vector3(0, 30, 2), Vector3.UnitX, out _));
    }

    [Theory]
    [MemberData(nameof(Shapes))]
    public void ARayHitsTheFrontOfEveryShapeAndNeverFromInside(string shape, Action<SceneObject> add, float distance)
    {
        var place = _beach.Place(shape, new Vector3(10, 0, 0));
        add(place);
        // The direction is three units long, yet the distance must come out in metres.
        Assert.True(_beach.World.Physics.Raycast(Vector3.Zero, Vector3.UnitX * 3, out var hit));
        Assert.Equal(distance, hit.Distance, 0.01f);
        Assert.Equal(distance, hit.Point.X, 0.01f);
        Assert.True(Vector3.Distance(-Vector3.UnitX, hit.Normal) < 0.01f);
        Assert.False(_beach.World.Physics.Raycast(Vector3.Zero, -Vector3.UnitX, out _));
        Assert.False(_beach.World.Physics.Raycast(Vector3.Zero, Vector3.UnitX, out _, length: distance - 0.1f));
        // The widest shape reaches 1.5 to the side, so a ray at z = 3 passes them all.
        Assert.False(_beach.World.Physics.Raycast(new Vector3(0, 0, 3), Vector3.UnitX, out _));
        // The plane has no thickness and so no inside to start from.
        if (shape != "plane")
            Assert.False(_beach.World.Physics.Raycast(new Vector3(10, 0, 0), Vector3.UnitX, out _));

        // It sees where things are now, and as large as they are.
        place.Transform.Position = new Vector3(20, 0, 0);
        place.Transform.LocalScale = new Vector3(2);
        Assert.True(_beach.World.Physics.Raycast(Vector3.Zero, Vector3.UnitX, out hit));
        // 10 - distance is the half width, which the scale doubles: for the sphere 20 - 2 * 1.5 =
        // 17.
        Assert.Equal(20 - 2 * (10 - distance), hit.Distance, 0.01f);
    }

    [Fact]
    public void LayersAndTriggersCanBeLeftOut()
    {
        var physics = _beach.World.Physics;
        _beach.Area(new Vector3(5, 0, 0), "Default", "area");
        _beach.Walker(new Vector3(10, 0, 0));
        _beach.Wall(new Vector3(15, 0, 0), Vector3.One);
        // Room for two hits while three things lie on the ray: the nearest two are kept, in order
        // of distance, and the count is what was written.
        var hits = new RayHit[2];
        Assert.Equal(2, physics.RaycastAll(Vector3.Zero, Vector3.UnitX, hits));
        Assert.Equal(["area", "crab"], hits.Select(hit => hit.Collider!.Name));
        // With the crab's layer left out, the wall moves up into the second place.
        Assert.Equal(2, physics.RaycastAll(Vector3.Zero, Vector3.UnitX, hits, layers: Layers.Mask("Default")));
        Assert.Equal(["area", "wall"], hits.Select(hit => hit.Collider!.Name));
        Assert.True(physics.Raycast(Vector3.Zero, Vector3.UnitX, out var hit, layers: Layers.Mask("Default"), hitTriggers: false));
        Assert.Equal("wall", hit.Collider!.Name);
        Assert.Equal(14.5f, hit.Distance, 0.001f);
    }

    [Fact]
    public void TheGroundIsSolidFromAbove()
    {
        _beach.Place("ground", Vector3.Zero).AddComponent<Hill>();
        Assert.True(_beach.World.Physics.Raycast(new Vector3(5, 9, 0), -Vector3.UnitY, out var hit));
        // Ground has no collider, so a hit with a null Collider stands for the ground.
        Assert.Null(hit.Collider);
        // The slope is 0.2, so the ground is 0.2 * 5 = 1 high at x = 5. The level ray at height 1
        // below meets it at that same x.
        Assert.Equal(1, hit.Point.Y, 0.01f);
        Assert.True(Vector3.Distance(Vector3.Normalize(new Vector3(-0.2f, 1, 0)), hit.Normal) < 0.001f);
        Assert.True(_beach.World.Physics.Raycast(new Vector3(-10, 1, 0), Vector3.UnitX, out hit));
        Assert.Equal(5, hit.Point.X, 0.01f);
        Assert.False(_beach.World.Physics.Raycast(new Vector3(-10, 1, 0), Vector3.UnitX, out _, layers: Layers.Mask("Player")));
        // This ray starts under the surface and passes up through it without a hit.
        Assert.False(_beach.World.Physics.Raycast(new Vector3(0, -2, 0), Vector3.UnitY, out _));
    }

    [Fact]
    public void TheClosestPointLiesOnTheCollider()
    {
        var wall = _beach.Wall(new Vector3(10, 0, 0), new Vector3(2, 2, 6));
        wall.Transform.LocalRotation = Vectors.Turn(0, 90, 0);
        // The quarter turn lays the 6 metre side along x, so the wall spans 7 to 13. A point
        // inside, as in the next check, is its own closest point.
        Assert.True(Vector3.Distance(new Vector3(7, 0, 0), wall.ClosestPoint(Vector3.Zero)) < 0.001f);
        Assert.True(Vector3.Distance(new Vector3(10, 0.5f, 0), wall.ClosestPoint(new Vector3(10, 0.5f, 0))) < 0.001f);
        Assert.Equal(6, wall.Bounds.Size.X, 0.001f);
    }

    /// <summary>A box of 2 × 4 × 2 metres as a model.</summary>
    public sealed class Shape : Component, IMeshSource
    {
        /// <summary>
        /// Two triangles for each side, with the corners ordered so that (b - a) × (c - a) points
        /// outwards: 0, 2, 1 gives -z.
        /// </summary>
        private static readonly uint[] Faces = [0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6, 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7, 0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5];

        public Mesh? Mesh { get; } = new("box", [.. Enumerable.Range(0, 8).Select(Corner)], Faces);

        /// <summary>
        /// The three low bits of the index choose the side on x, y and z: 5 is binary 101 and gives
        /// (1, -2, 1).
        /// </summary>
        private static MeshVertex Corner(int index) =>
            new() { Position = new Vector3((index & 1) * 2 - 1, ((index >> 1) & 1) * 4 - 2, ((index >> 2) & 1) * 2 - 1) };
    }
}
