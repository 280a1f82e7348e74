/*
 * Tests the ground from its recipe to what the game asks of it: heights, walkable land, the map
 * for the water and the shade, and the baked meshes. Some tests load a scene and tick the world,
 * others call GroundBake.Make directly and examine the vertices. The helpers at the end read the
 * results: MapAt takes a value from the map, while Covers and HeightOf look down on a mesh. Shore
 * distances are negative on land and positive in the water.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests.Ground;

public sealed class GroundTests
{
    private readonly ContentLibrary _content = new();

    /// <summary>
    /// The test runner makes a new instance for each test, so every test may add texts to this
    /// library without disturbing another. Start covers -10 to 10 both ways, and North joins it at
    /// z = 10 and goes on to 24. North and Far are inactive at first, which is what the tests of
    /// waiting land rely on.
    /// </summary>
    public GroundTests()
    {
        _content.AddText("Isle.ground.yaml", """
            size: 60
            sea: -0.7
            lands: { Start: 0 0 20 20, North: 0 17 14 14, Far: 25 0 6 6 }
            layers:
              - { name: Beach, blend: 2, height: -0.25, slope: 0.4 }
              - { name: Grass, blend: 2, grow: -1.5, paint: [{ shape: [0 -8 0 8 1], color: ff0000 }] }
              - { name: Hill, shape: [-5 -5 2], height: 2 }
            scatter: [{ models: [Tuft], layer: Grass, count: 60 }]
            """);
        _content.AddText("Tuft.model.yaml", "parts: [{ box: 0.1 }]");
        _content.AddText("Rock.model.yaml", "parts: [{ box: 2 }]");
        _content.AddText("Isle.scene.yaml", """
            /Ground: { Ground: Isle }
            /Start: { Land: Start }
            /North: { Land: North, active: false, /Rock: { Model: Rock, position: 0 18 } }
            /Far: { Land: Far, active: false }
            /Camera: { Camera, position: 0 30 -30, rotation: 45 0 0 }
            """);
    }

    /// <summary>
    /// (0, 10) lies on the seam of Start and North, where no dip may show. (-9.2, 0) is sand above
    /// the sea at -0.7, and (-14, 0) lies 4 metres beyond the rim, below the sea and thus no land.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0f, true)]
    [InlineData(-5, -5, 2f, true)]
    [InlineData(0, 10, 0f, true)]
    [InlineData(-9.2, 0, -0.4f, true)]
    [InlineData(-14, 0, -2.3f, false)]
    public void ItKnowsHeightsAndLandWithAllLandsRisen(float x, float z, float height, bool isLand)
    {
        using var world = Load();
        var ground = world.Find<ISolidGround>()!;
        Assert.Equal(height, ground.HeightAt(x, z), 0.1f);
        Assert.Equal(isLand, ground.IsLand(x, z));
    }

    [Fact]
    public void LandThatWaitsIsOpenSeaForWhatFalls()
    {
        using var world = Load();
        var ground = world.Find<ISolidGround>()!;
        Assert.Equal(0, ground.HeightAt(0, 18), 0.01f);
        // HeightAt answers as if all lands had risen, while SurfaceAt counts only those that are
        // active. At (0, 18), in the middle of the waiting North, the two differ until it is
        // switched on.
        Assert.True(ground.SurfaceAt(0, 18) < -2);
        Assert.Equal(0, ground.SurfaceAt(0, 0), 0.01f);
        world.ActiveScene.Find("North")!.SetActive(true);
        Assert.Equal(0, ground.SurfaceAt(0, 18), 0.01f);
        // Fish and sparks ask in every tick.
        Assert.Equal(0, Memory.TakenBy(() => ground.SurfaceAt(0, 18)));
    }

    /// <summary>A cape is drawn also where the neighbouring land will be. The hero can walk wherever sand is seen, and nowhere above it.</summary>
    [Fact]
    public void ACapeStaysOpenWhileTheNeighbourWaits()
    {
        // Start is a square up to z = 5 with a circle of 3 metres around (0, 5), so its cape
        // reaches z = 8 and lies over North, which begins at 5.
        _content.AddText("Cape.ground.yaml", """
            size: 40
            lands: { Start: [0 0 10 10, 0 5 3], North: 0 10 10 10 }
            layers: [{ name: Beach, height: 0, slope: 0.4 }]
            """);
        _content.AddText("Cape.scene.yaml", "/Level: { Ground: Cape, NavSurface }\n/Sea: { NavObstacle: { land: North } }");
        using var world = new World(_content) { ThrowsErrors = true };
        world.LoadScene("Cape");
        // The places are the square, the cape, the water beside the cape and the water before it.
        // The third lies about 4 metres from the middle of the circle, outside its 3.
        Assert.Equal([true, true, false, false], Open());
        var walker = world.CreateObject("Walker").AddComponent<NavAgent>();
        walker.Warp(new Vector3(0, 0, 7));
        Assert.Equal(-0.34f, walker.Transform.Position.Y, 0.05f);
        // Without the obstacle North counts as risen. All four places open, and the walker is
        // lifted although he hasn't moved, because the cape no longer slopes towards a shore
        // there.
        world.ActiveScene.Find("Sea")!.SetActive(false);
        Assert.Equal([true, true, true, true], Open());
        Assert.Equal(-0.22f, walker.Transform.Position.Y, 0.05f);
        world.ActiveScene.Find("Sea")!.SetActive(true);
        Assert.Equal([true, true, false, false], Open());

        // TrySample may answer with a place nearby, so a hit counts only within 0.2 metres on the
        // map. Otherwise the water beside the cape could pass for open.
        bool IsOpen((float X, float Z) place) =>
            world.Navigation.TrySample(new Vector3(place.X, -0.3f, place.Z), 1, 1, out var found) && Vector2.Distance(new Vector2(found.X, found.Z), new Vector2(place.X, place.Z)) < 0.2f;

        bool[] Open()
        {
            world.Tick();
            world.Tick();
            return [.. new[] { (0f, 4f), (0, 7), (3.5f, 7), (0, 9) }.Select(IsOpen)];
        }
    }

    [Fact]
    public void NoHoleIsLeftWhereTheCornersOfLandsMeet()
    {
        // The three lands meet at (0, 5), where two corners touch the middle of an edge. Grass is
        // drawn in by 1.3 metres, and if that were done for each land by itself, a gap would open
        // along the seams.
        _content.AddText("Lands.ground.yaml", """
            lands: { West: -5 0 10 10, East: 5 0 10 10, North: 0 10 10 10 }
            layers: [{ name: Grass, blend: 2, grow: -1.3, slope: 0.4 }]
            """);
        var whole = _content.Find<GroundRecipe>("Lands")!.Whole;
        for (var x = -3f; x <= 3; x += 0.5f)
            Assert.True(whole.Shore(new Vector2(x, 5)) < -0.3f);
        // The counter-check: this place is 4 metres from West and 3 from North, so the merged land
        // must not have swallowed it.
        Assert.True(whole.Shore(new Vector2(-8, 9)) > 1);
    }

    [Fact]
    public void ThingsWrittenWithTwoNumbersStandOnTheGround()
    {
        _content.AddText("Hill.scene.yaml", "/Ground: { Ground: Isle }\n/Rock: { Model: Rock, position: -5 -5 }");
        using var world = new World(_content) { ThrowsErrors = true };
        // The two numbers are x and z. The height of 2 comes from the hill that Isle has at this
        // place.
        Assert.Equal(new Vector3(-5, 2, -5), world.LoadScene("Hill").Find("Rock")!.Transform.Position);
    }

    [Fact]
    public void ALandComesUpWithoutASeamAndTheWaterFollows()
    {
        using var world = Load(new Platform { Graphics = new WatchingDevice() });
        world.Tick();
        var before = world.Graphics.Ground!;
        // North is still missing: (0, 17) lies 7 metres off the rim of Start, and (0, 10.5) just
        // beyond it.
        Assert.True(ShoreAt(before, 0, 17) > 2);
        Assert.True(ShoreAt(before, 0, 10.5f) > -0.5f);

        var north = world.ActiveScene.Find("North")!;
        // Has the new ground worked out before the land is switched on, as the test expects it
        // after a single tick.
        north.GetComponent<Land>()!.Prepare();
        var wave = new GroundWave(new Vector2(0, 10), Front: 0, Width: 2, Step: 0);
        world.Graphics.Wave = wave;
        north.SetActive(true);
        world.Tick();
        // As long as a wave is set, the old map is kept beside the new one and the share stays at
        // 0. Taking the wave away below ends the change.
        Assert.Same(before, world.Graphics.GroundBefore);
        Assert.Equal(0, world.Graphics.GroundShare);
        // What was the shore a moment ago is now well inside the land, because the rim between the
        // two lands is gone.
        Assert.True(ShoreAt(world.Graphics.Ground!, 0, 10.5f) < -2);

        // The shore runs on evenly, and behind its crest all is as high as it will be.
        wave = wave with { Front = 4 };
        // The wave starts at (0, 10). With its front at 4 metres it has passed its origin but not
        // yet (0, 17), which is 7 away.
        Assert.Equal((1, 0), (wave.Risen(0, 10), wave.Risen(0, 17)));
        // At 3 metres the land is close behind the front, still rising or a little above its final
        // height.
        Assert.InRange(wave.Risen(0, 13), 0.1f, 1.1f);

        world.Graphics.Wave = null;
        world.Tick();
        Assert.Null(world.Graphics.GroundBefore);
        Assert.Equal(1, world.Graphics.GroundShare);
    }

    [Fact]
    public void FoamComesAfterWhatIsBuiltInTheWater()
    {
        _content.AddText("Pier.scene.yaml", "/Ground: { Ground: Isle }\n/Camera: { Camera, position: 0 30 -30, rotation: 45 0 0 }\n/Pile: { Model: Rock, active: false, position: 0 -0.8 -15 }");
        using var world = new World(_content, platform: new Platform { Graphics = new WatchingDevice() }) { ThrowsErrors = true };
        var pile = world.LoadScene("Pier").Find("Pile")!;
        world.Tick();
        // The pile is switched off, and the place lies 5 metres off the rim of Start. Only the
        // pile can bring the shore near later.
        Assert.True(ShoreAt(world.Graphics.Ground!, 0, -15) > 2);
        pile.SetActive(true);
        world.Find<Engine.Ground>()!.NoteChange();
        // It is worked out on another thread, however long that takes.
        for (var ticks = 0; ticks < 1_000_000 && ShoreAt(world.Graphics.Ground!, 0, -15) > 0.2f; ticks++)
            world.Tick();
        Assert.True(ShoreAt(world.Graphics.Ground!, 0, -15) < 0.2f);
    }

    /// <summary>The ground notices by itself when a thing that stands on it goes or comes.</summary>
    [Theory]
    [InlineData("/Crate: { position: 4 4, /Look: { Model: Rock } }", "Crate/Look", false)]
    [InlineData("/Crate: { position: 4 4, /Look: { Model: Tree, /crown: } }", "Crate/Look/crown", false)]
    [InlineData("/Crate: { position: 4 4, /Look: { Model: Rock } }", "Crate", true)]
    public void ShadeGoesAndComesWithItsThing(string crate, string changing, bool shrinks)
    {
        // The crown is a joint of the model, so the second case hides a part inside the thing and
        // not the thing itself.
        _content.AddText("Tree.model.yaml", "parts: [{ joint: crown, box: 2 }]");
        _content.AddText("Camp.scene.yaml", "/Ground: { Ground: Isle }\n/Camera: { Camera, position: 0 30 -30, rotation: 45 0 0 }\n/Stone: { Model: Rock, position: -5 -5 }\n" + crate);
        using var world = new World(_content, platform: new Platform { Graphics = new WatchingDevice() }) { ThrowsErrors = true };
        var thing = world.LoadScene("Camp").Find(changing)!;
        Show(false);
        world.Tick();
        // Kept to show at the end that the shade of an untouched rock is exactly what it was.
        var stone = MapAt(world.Graphics.Ground!, -5, -5, 1);
        // The second round shows that the ground still notices after one change in each direction.
        // Nobody calls NoteChange here.
        for (var round = 0; round < 2; round++)
        {
            // 1 means full light in this channel, and shade lowers it.
            Assert.Equal(1, MapAt(world.Graphics.Ground!, 4, 4, 1), 0.01f);
            Show(true);
            world.Run(2);
            Assert.True(MapAt(world.Graphics.Ground!, 4, 4, 1) < 0.7f);
            Show(false);
            world.Run(2);
        }
        Assert.Equal(stone, MapAt(world.Graphics.Ground!, -5, -5, 1));
        Assert.Null(world.Graphics.GroundBefore);

        void Show(bool isThere)
        {
            // A thing shrunk to nothing stays active, so the ground has to mind its scale as well.
            if (shrinks)
                thing.Transform.LocalScale = isThere ? Vector3.One : Vector3.Zero;
            else
                thing.SetActive(isThere);
        }
    }

    [Fact]
    public void WhatWasFelledCastsNoShadeAlsoWhenSomethingIsBuiltNearby()
    {
        _content.AddText("Tree.model.yaml", "parts: [{ joint: crown, box: 2 }]");
        _content.AddText("Wood.scene.yaml", "/Ground: { Ground: Isle }\n/Camera: { Camera, position: 0 30 -30, rotation: 45 0 0 }\n/Tree: { Model: Tree, position: 4 4, /crown: { active: false } }");
        using var world = new World(_content, platform: new Platform { Graphics = new WatchingDevice() }) { ThrowsErrors = true };
        var crown = world.LoadScene("Wood").Find("Tree/crown")!;
        world.Tick();
        var before = world.Graphics.Ground;
        // Stands in for something built nearby: the ground is worked out anew while the crown is
        // hidden, and the loop waits until the new map has arrived.
        world.Find<Engine.Ground>()!.NoteChange();
        for (var ticks = 0; ticks < 1_000_000 && world.Graphics.Ground == before; ticks++)
            world.Tick();
        Assert.Equal(1, MapAt(world.Graphics.Ground!, 4, 4, 1), 0.01f);
        // Makes sure that the light before came from the hidden crown and not from a place that
        // never gets shade.
        crown.SetActive(true);
        world.Run(2);
        Assert.True(MapAt(world.Graphics.Ground!, 4, 4, 1) < 0.7f);
    }

    [Fact]
    public void FlowersStayWhereTheyAreWhenLandRisesAndKeepOffPathsAndThings()
    {
        var recipe = _content.Find<GroundRecipe>("Isle")!;
        GroundGuest[] guests = [new(_content.Find<ModelRecipe>("Rock")!, Matrix4x4.CreateTranslation(4, 0, 0), false)];
        var few = GroundBake.Make(recipe, ["Start"], guests, new BakeCache()).Lands["Start"].Plants!.Vertices;
        var many = GroundBake.Make(recipe, ["Start", "North"], guests, new BakeCache()).Lands.Values.SelectMany(land => land.Plants?.Vertices ?? []).ToArray();
        // Assert.Subset takes the larger set first. Each plant vertex of Start alone must be found
        // at the same position when North is baked too.
        Assert.Subset(many.Select(vertex => vertex.Position).ToHashSet(), few.Select(vertex => vertex.Position).ToHashSet());
        Assert.True(many.Length > few.Length);
        // The painted path of Grass runs from (0, -8) to (0, 8) and reaches 1 metre to either
        // side.
        Assert.All(many, vertex => Assert.False(MathF.Abs(vertex.Position.X) < 1 && MathF.Abs(vertex.Position.Z) < 8));
        // The rock is a box of 2 metres at (4, 0), so it covers 3 to 5 in x and -1 to 1 in z.
        Assert.All(many, vertex => Assert.False(MathF.Abs(vertex.Position.X - 4) < 1 && MathF.Abs(vertex.Position.Z) < 1));
    }

    /// <summary>On a mark the hero pays for land. The bushes of that land would rise around him.</summary>
    [Fact]
    public void NoBushGrowsWhereSomebodyStandsOnAMark()
    {
        _content.AddText("Bush.model.yaml", "parts: [{ box: 1 }]");
        _content.AddText("Mark.model.yaml", "{ floats: true, parts: [{ box: 2 }] }");
        _content.AddText("Heath.ground.yaml", """
            lands: { Start: 0 0 20 20 }
            layers: [{ name: Grass }]
            scatter: [{ models: [Bush], layer: Grass, count: 40, shape: [0 0 5] }]
            """);
        _content.AddText("Heath.scene.yaml", "/Mark: { Model: { shape: Mark, followsGround: true } }");
        using var world = new World(_content);
        world.LoadScene("Heath");
        world.Tick();
        var guests = GroundGuests.Find(world.ActiveScene, ["Start"]);
        // The floating mark is found as a guest but not as a shown one. It must still be passed to
        // the bake, since it keeps its place free.
        Assert.False(Assert.Single(guests).IsShown);
        var bushes = GroundBake.Make(_content.Find<GroundRecipe>("Heath")!, ["Start"], guests, new BakeCache()).Lands["Start"].Bushes!.Vertices;
        // The corners of the mark lie 1.4 metres from the middle. Each vertex has to stay beyond
        // 2, so the bushes keep a distance with their whole width and not just with their centres.
        Assert.All(bushes, vertex => Assert.True(new Vector2(vertex.Position.X, vertex.Position.Z).Length() > 2));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABedIsPlantedWithinItsShapeAndOverPaintOnlyIfThatIsOvergrown(bool isOvergrown)
    {
        // The bed is a circle of 3 metres around (4, 4), and the paint covers its inner 1.5. With
        // two dollar signs only doubled braces are filled in, so those of the YAML can stand as
        // they are.
        _content.AddText("Bed.ground.yaml", $$"""
            lands: { Start: 0 0 20 20 }
            layers: [{ name: Grass, paint: [{ shape: [4 4 1.5], isOvergrown: {{(isOvergrown ? "true" : "false")}} }] }]
            scatter: [{ models: [Tuft], layer: Grass, count: 40, together: 3, shape: [4 4 3] }]
            """);
        var ways = GroundBake.Make(_content.Find<GroundRecipe>("Bed")!, ["Start"], [], new BakeCache()).Lands["Start"].Plants!.Vertices
            .Select(vertex => Vector3.Distance(vertex.Position, new Vector3(4, 0, 4))).ToArray();
        // The lower limit shows that the bed is filled towards its rim, and the upper one leaves
        // 0.2 metres for the width of a tuft.
        Assert.InRange(ways.Max(), 2, 3.2f);
        Assert.Equal(isOvergrown, ways.Min() < 1.5f);
    }

    [Fact]
    public void ACliffOnTheBeachReachesDownToTheSand()
    {
        // The grass lies far off around (-5, -5), so the hill at (4, 4) stands on sand at -0.6 and
        // not on grass at 0.
        _content.AddText("Bluff.ground.yaml", """
            lands: { Start: 0 0 20 20 }
            layers:
              - { name: Beach, height: -0.6, slope: 0.4 }
              - { name: Grass, shape: [-5 -5 2] }
              - { name: Hill, shape: [4 4 2], height: 2, side: ff0000 }
            """);
        var ground = GroundBake.Make(_content.Find<GroundRecipe>("Bluff")!, ["Start"], [], new BakeCache()).Lands["Start"].Ground;
        // The red sides are told by their lack of green. Ending at or above -0.6 they would leave
        // a slit over the sand.
        Assert.True(ground.Vertices.Where(vertex => vertex.Color.G == 0).Min(vertex => vertex.Position.Y) < -0.6f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatLooksOutOfTheSeaLeavesNoShadeOnTheLandThatRisesThere(bool rises)
    {
        _content.AddText("Waiting.scene.yaml", "/Sea: { NavObstacle: { land: North }, /Rock: { Model: Rock, position: 0 0 18 } }");
        using var world = new World(_content);
        world.LoadScene("Waiting");
        world.Tick();
        // The rock belongs to an obstacle that waits for North. Once North is among the lands, the
        // rock is still found but no longer shown.
        Assert.Equal(!rises, Assert.Single(GroundGuests.Find(world.ActiveScene, rises ? ["Start", "North"] : ["Start"])).IsShown);
    }

    [Fact]
    public void WhoeverWalksLeavesNoShadeWhereHeSetOut()
    {
        _content.AddText("Strollers.scene.yaml", "/Penguin: { NavAgent, /Body: { Model: Rock } }\n/Rock: { Model: Rock, position: 4 4 }");
        using var world = new World(_content);
        world.LoadScene("Strollers");
        world.Tick();
        // Single asserts that the body under the NavAgent is no guest at all, so the bake can't
        // leave its shade on the ground.
        Assert.Equal("Rock", Assert.Single(GroundGuests.Find(world.ActiveScene, ["Start"])).Thing?.SceneObject.Name);
    }

    [Fact]
    public void TheMeshHasNoHoles()
    {
        var mesh = GroundBake.Make(_content.Find<GroundRecipe>("Isle")!, ["Start"], [], new BakeCache()).Lands["Start"].Ground;
        // The odd starts and steps keep the samples off a regular grid, and they stay 2 metres
        // inside the rim, where ground has to be.
        for (var z = -8.03f; z < 8; z += 0.71f)
        {
            for (var x = -8.07f; x < 8; x += 0.67f)
                Assert.Contains(Enumerable.Range(0, mesh.Indices.Length / 3), triangle => Covers(mesh, triangle * 3, new Vector2(x, z)));
        }
    }

    /// <summary>The pond is no wider than the triangles of the ground.</summary>
    [Theory]
    [InlineData("-0.4 -1 0.2 2 0.9")]
    [InlineData("-0.5 0 1.5 1 0.9")]
    public void NoGroundFillsASmallPond(string pond)
    {
        _content.AddText("Pond.ground.yaml", $$"""
            { size: 20, cell: 1.2, lands: { Start: 0 0 20 20 }, layers: [{ name: Beach, height: -0.25, slope: 0.5, blend: 1.6, wobble: 0.7, grow: 0.4, without: [{{pond}}] }] }
            """);
        var recipe = _content.Find<GroundRecipe>("Pond")!;
        var mesh = GroundBake.Make(recipe, ["Start"], [], new BakeCache()).Lands["Start"].Ground;
        for (var z = -4.03f; z < 5; z += 0.11f)
        {
            for (var x = -4.07f; x < 4; x += 0.13f)
            {
                var place = new Vector2(x, z);
                // The samples stay well inside the 20 metres of Start, so a positive shore can
                // only mean the pond. The first 0.3 metres from the bank are left out, as the
                // ground still slopes through the water line there.
                if (recipe.Whole.Shore(place) is > 0.3f and var shore)
                    Assert.True(HeightOf(mesh, place) < recipe.Sea, $"{place} is dry, {shore} m from the bank.");
            }
        }
    }

    /// <summary>Sharp corners would look like a shadow that was cut off.</summary>
    [Fact]
    public void PaintedRimsHaveRoundCorners()
    {
        // 12 metres less 1 on either side for the grass and 0.8 on either side for the border
        // leave the 8.4.
        _content.AddText("Lawn.ground.yaml", """
            { size: 20, cell: 1.4, lands: { Start: 0 0 12 12 }, layers: [{ name: Grass, grow: -1, color: 00ff00, paint: [{ border: 0.8, color: ff0000 }] }] }
            """);
        var lawn = GroundBake.Make(_content.Find<GroundRecipe>("Lawn")!, ["Start"], [], new BakeCache()).Lands["Start"].Ground;
        // Without the rim the grass is a square of 8.4 metres.
        var corners = lawn.Vertices.Where(vertex => vertex.Color.R == 0 && vertex.Normal.Y > 0.9f).Select(vertex => MathF.Abs(vertex.Position.X) + MathF.Abs(vertex.Position.Z));
        // A sharp corner would lie at 4.2 + 4.2 = 8.4 by this sum. Less than 8.15 proves it round,
        // and more than 7.9 that not too much was cut away.
        Assert.InRange(corners.Max(), 7.9f, 8.15f);
    }

    /// <summary>
    /// Finds the first triangle over the place and solves its plane for the height. First throws if
    /// no triangle covers the place, so a hole fails the test as well.
    /// </summary>
    private static float HeightOf(Mesh mesh, Vector2 place)
    {
        var first = 3 * Enumerable.Range(0, mesh.Indices.Length / 3).First(triangle => Covers(mesh, triangle * 3, place));
        Vector3 a = mesh.Vertices[mesh.Indices[first]].Position, normal = Vector3.Cross(mesh.Vertices[mesh.Indices[first + 1]].Position - a, mesh.Vertices[mesh.Indices[first + 2]].Position - a);
        return a.Y - ((place.X - a.X) * normal.X + (place.Y - a.Z) * normal.Z) / normal.Y;
    }

    /// <summary>
    /// True if the place lies in the triangle as seen from above. All three cross products must be
    /// no greater than zero, so a triangle facing down doesn't count. The small tolerance lets a
    /// place on a shared edge belong to both neighbours, and rounding can't open a gap between
    /// them.
    /// </summary>
    private static bool Covers(Mesh mesh, int first, Vector2 place)
    {
        Vector2 a = Corner(first) - place, b = Corner(first + 1) - place, c = Corner(first + 2) - place;
        // Seen from above the corners run clockwise on the map.
        return Cross(a, b) <= 1e-5f && Cross(b, c) <= 1e-5f && Cross(c, a) <= 1e-5f;

        // The pattern always matches and only gives the position a name within the expression, so
        // default is never returned.
        Vector2 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position is var p ? new Vector2(p.X, p.Z) : default;
        static float Cross(Vector2 one, Vector2 other) => one.X * other.Y - one.Y * other.X;
    }

    private static float ShoreAt(GroundMap map, float x, float z) => MapAt(map, x, z, 0);

    /// <summary>
    /// The map is a square of Size metres around the origin: x = -Size / 2 falls into column 0 and
    /// x = 0 into the middle one. The channels of a cell lie side by side, 0 for the shore and 1
    /// for the light. Nothing is clamped, so the place must lie within the map.
    /// </summary>
    private static float MapAt(GroundMap map, float x, float z, int channel)
    {
        var (column, row) = ((int)((x / map.Size + 0.5f) * GroundMap.Resolution), (int)((z / map.Size + 0.5f) * GroundMap.Resolution));
        return (float)map.Values[(row * GroundMap.Resolution + column) * GroundMap.Channels + channel];
    }

    private World Load(Platform? platform = null)
    {
        var world = new World(_content, platform: platform) { ThrowsErrors = true };
        world.LoadScene("Isle");
        return world;
    }

    /// <summary>
    /// Accepts pictures and does nothing with them. The tests read the maps from world.Graphics
    /// instead.
    /// </summary>
    private sealed class WatchingDevice : IGraphicsDevice
    {
        public GraphicsQuality Quality { get; } = new();

        public Color32[] Read(Texture texture) => [];
        public void Draw(IReadOnlyList<CameraPicture> pictures) { }
        public void Copy(Texture from, RenderTexture to, Material? material = null, int pass = 0) { }
    }
}
