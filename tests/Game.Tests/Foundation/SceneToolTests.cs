using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class SceneToolTests : IDisposable
{
    private readonly HeadlessWindow _window = new();
    private readonly World _world;

    public SceneToolTests()
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly, typeof(SceneToolTests).Assembly);
        content.AddText("Box.model.yaml", "parts: [{ box: { size: 1 1 1 } }]");
        content.AddText("Tools.scene.yaml", """
            /Row:
              Aligner: { itemTemplate: Stake, multiplications: 3, margin: 2 }
            /Area:
              position: 10 0 0
              Area: { center: 0 1 0, size: 2 }
            /Stakes: { StakeRow: Stake }
            /Whole: { RuntimeMeshCombiner: ., /Trunk: { Model: Box }, /Crown: { Model: Box } }
            /Half: { RuntimeMeshCombiner: ., /Trunk: { Model: Box }, /Crown: { active: false, Model: Box } }
            /Stone: { StatusEventSender:, ComponentResurector: .:StatusEventSender, DisablingDetector:, SphereGizmo: }
            """);
        content.AddText("Stake.prefab.yaml", "scale: 2");
        _world = new World(content, platform: new Platform { Window = _window }) { ThrowsErrors = true };
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void WaitingEndsWithItsObject()
    {
        var owner = _world.CreateObject("Owner").AddComponent<StatusEventSender>();
        var calls = new List<string>();
        Assert.Null(owner.DelayedFrames(() => calls.Add("now"), 0));
        owner.DelayedFrames(() => calls.Add("second frame"), 2);
        var late = owner.Delayed(() => calls.Add("late"), 1);
        var killed = owner.Delayed(() => calls.Add("never"), 0.5f);
        Assert.True(owner.TryKillRoutine(ref killed));
        Assert.False(owner.TryKillRoutine(ref killed));
        Assert.Equal(["now"], calls);
        _world.Tick();
        Assert.Single(calls);
        _world.Tick();
        Assert.Equal("second frame", calls[^1]);

        _world.Clock.Pause(this);
        _world.Run(2);
        Assert.True(late!.IsRunning);
        _world.Clock.Resume(this);
        owner.SceneObject.SetActive(false);
        _world.Run(2);
        Assert.DoesNotContain("late", calls);
    }

    [Fact]
    public void ACopyStandsRightBehindItsSource()
    {
        var parent = _world.CreateObject("Parent").Transform;
        foreach (var name in (string[])["a", "b", "c"])
            _world.CreateObject(name, parent);
        parent.GetChild(1).SceneObject.Duplicate().Name = "copy";
        var seen = new List<string>();
        parent.SceneObject.IterateChildren(child => seen.Add(child.Name), recursive: true);
        Assert.Equal(["a", "b", "copy", "c"], seen);
    }

    [Fact]
    public void RowsAndAreasFollowTheirNumbers()
    {
        var scene = _world.LoadScene("Tools");
        _world.Tick();
        Assert.Equal([-2, 0, 2], scene.GetComponent<Aligner>()!.Transform.Children.ToArray().Select(item => item.LocalPosition.X));
        var area = scene.GetComponent<Area>()!;
        for (var i = 0; i < 50; i++)
            Assert.True(new Bounds(new Vector3(9, 0, -1), new Vector3(11, 2, 1)).Contains(area.GetGlobalPosition()));
    }

    [Fact]
    public void ChildrenStayWhileTheirParentMoves()
    {
        var parent = _world.CreateObject("Parent");
        var child = _world.CreateObject("Child", parent.Transform).Transform;
        child.LocalPosition = new Vector3(1, 2, 3);
        parent.AddComponent<ChildrenTransformFreezer>();
        _world.Tick();
        parent.Transform.Position = new Vector3(5, 0, 0);
        parent.Transform.LocalScale = new Vector3(2);
        parent.Transform.Rotation = Vectors.Turn(0, 90, 0);
        _world.Tick();
        Assert.True(Vector3.Distance(new Vector3(1, 2, 3), child.Position) < 1e-4f, $"{child.Position}");
        Assert.Equal(Vector3.One, child.Scale);
    }

    [Fact]
    public void AWallHidesWhatStandsBehindIt()
    {
        var eye = _world.CreateObject("Eye").Transform;
        var target = Solid("Target", new Vector3(0, 0, 10));
        Assert.True(Helpers.IsVisible(eye, target));
        Assert.Equal([target], Helpers.GetVisible(eye, [target]));
        var wall = Solid("Wall", new Vector3(0, 0, 5));
        Assert.False(Helpers.IsVisible(eye, target));
        Assert.Same(wall, Helpers.GetNearest(eye, [target, wall]));
        Assert.Same(target, Helpers.GetNearestValid(eye, [target, wall], one => one != wall));
        wall.SceneObject.Layer = ObjectLayer.Resource;
        Assert.True(Helpers.IsVisible(eye, target));
    }

    [Theory]
    [InlineData(1, 10)]
    [InlineData(3, -10)]
    [InlineData(-3, -10)]
    public void WhatLiesBehindIsSeenOutsideTheScreenOnItsOwnSide(float x, float z)
    {
        _world.CreateObject("Eye").AddComponent<Camera>();
        _world.CreateObject("Level").AddComponent<LevelCamera>();
        _world.CreateObject("UI").AddComponent<Canvas>();
        _world.Tick();
        var box = _world.Find<Canvas>()!.GetComponent<Box>()!;
        Assert.True(Helpers.WorldToScreenPoint(new Vector3(x, 0, z), box, out var point));
        Assert.Equal(MathF.Sign(x), MathF.Sign(point.X));
        Assert.Equal(z > 0, box.Rect.Contains(point));
    }

    [Fact]
    public void TheCameraFollowsTheShapeOfTheWindow()
    {
        var home = _world.CreateObject("Camera");
        home.AddComponent<Camera>(camera => camera.FieldOfView = 60);
        var game = home.AddComponent<GameCamera>();
        var told = new List<float>();
        game.FovChanged += told.Add;

        _window.Size = new Vector2(1080, 2340);
        Assert.Equal(GameCamera.CalculateVerticalFov(35.9834f, 1080 / 2340f), game.Camera.FieldOfView);
        Assert.Equal(960, game.Camera.HalfHeight);
        _window.Size = new Vector2(1440, 1920);
        Assert.Equal((60, 720), (game.Camera.FieldOfView, game.Camera.HalfHeight));
        _window.Size = new Vector2(1920, 1080);
        Assert.Equal(2, told.Count);
        home.SetActive(false);
        _window.Size = new Vector2(1080, 2340);
        Assert.Equal(60, game.Camera.FieldOfView);
    }

    [Fact]
    public void ASilhouetteShowsOnlyShapesUntilTheSiteIsPaid()
    {
        var site = _world.CreateObject("Site").AddComponent<Site>();
        site.Transform.Position = new Vector3(3, 0, 0);
        site.Object = _world.CreateObject("House", site.Transform);
        var tiles = _world.CreateObject("Tiles_2x3", site.Object.Transform);
        for (var i = 0; i < 4; i++)
            AddModel("Tile", tiles.Transform).LocalPosition = new Vector3(i, 0, 0);
        AddModel("Man", site.Object.Transform).SceneObject.Tag = "NoSilhouette";
        _world.CreateObject("Price", site.Object.Transform).AddComponent<Canvas>();
        site.Object.SetActive(false);

        var silhouette = ObjectSilhouette.Create(site);
        _world.Tick();
        var shown = Assert.Single(silhouette.GetComponentsInChildren<Model>());
        Assert.Equal((new Vector3(2, 1, 3), new Vector3(3, 0, 0)), (shown.Transform.LocalScale, shown.Transform.Position));
        Assert.Equal("TransparentSilhouette", Assert.Single(shown.Materials).Name);
        Assert.Empty(silhouette.GetComponentsInChildren<Canvas>());

        site.Pay();
        _world.Tick();
        Assert.False(silhouette.IsAlive());
        silhouette.Destroy();
    }

    [Fact]
    public void ManyModelsBecomeOneMeshWithAPartForEachMaterial()
    {
        var (gold, wood) = (new Material { Name = "Gold" }, new Material { Name = "Wood" });
        var root = _world.CreateObject("Pile");
        foreach (var material in (Material[])[gold, wood, gold])
            AddModel("Piece", root.Transform).GetComponent<Model>()!.Materials.Add(material);
        var buffer = new StaticBatchBuffer();
        foreach (var model in root.GetComponentsInChildren<Model>())
            buffer.Add(model, root.Transform);
        var one = root.GetComponentInChildren<Model>()!.Mesh!;
        var merged = buffer.Combine("Pile");

        Assert.Equal([gold, wood], buffer.GetMaterials());
        Assert.Equal([one.Indices.Length * 2, one.Indices.Length], merged.Slots.Select(slot => slot.Count));

        // More corners than two bytes can count go into a part of their own.
        var many = new StaticBatchBuffer();
        var grid = new Mesh("Grid", new MeshVertex[40_000], [0, 1, 2]);
        for (var i = 0; i < 3; i++)
            many.AddSubMesh(i < 2 ? gold : wood, grid, 0, Matrix4x4.Identity);
        Assert.Equal(2, many.Combine("Grids").Slots.Length);
        Assert.Equal(3, many.CombineComplex("Grids").Slots.Length);
    }

    [Fact]
    public void ATreeThatIsMetHalfFelledSharesItsMeshesWithAllOthers()
    {
        var scene = _world.LoadScene("Tools");
        var (half, whole) = (scene.Find("Half")!, scene.Find("Whole")!);
        var (first, second) = (half.GetComponent<RuntimeMeshCombiner>()!, whole.GetComponent<RuntimeMeshCombiner>()!);
        first.Combine("Tree1", useCache: true);
        second.Combine("Tree2", useCache: true);
        half.Find("Crown")!.SetActive(true);
        first.Combine("Tree2", useCache: true);
        Assert.Same(second.Mesh, first.Mesh);
        whole.Find("Crown")!.SetActive(false);
        second.Combine("Tree1", useCache: true);
        Assert.Equal(2 * second.Mesh!.Indices.Length, first.Mesh!.Indices.Length);
    }

    [Fact]
    public void AComponentIsWokenOnceAndItsObjectTellsWhenItGoesOff()
    {
        var stone = _world.LoadScene("Tools").Find("Stone")!;
        var told = new List<bool>();
        stone.GetComponent<StatusEventSender>()!.StatusChanged += (_, isOn) => told.Add(isOn);
        _world.Run(0.1f);
        Assert.Equal([false, true], told);
        Assert.Null(stone.GetComponent<SphereGizmo>());

        using var log = new LogCapture();
        stone.SetActive(false);
        Assert.Contains((LogLevel.Info, "Disabled Stone"), log.Entries);
    }

    [Fact]
    public void AListOfCopiesUsesThemAgain()
    {
        var row = _world.LoadScene("Tools").GetComponent<StakeRow>()!;
        row.Init(5);
        var (first, last) = (row[0], row[4]);
        var seen = new List<int>();
        row.Init(3, (_, index) => seen.Add(index));
        _world.Tick();
        Assert.Equal([0, 1, 2], seen);
        Assert.Equal((3, true, false), (row.Count, row[0] == first, last.IsAlive()));
        row.RemoveElement(first);
        Assert.NotSame(first, row[0]);
        Assert.Equal(new Vector3(2), row.AddElement().LocalScale);
    }

    private Transform AddModel(string name, Transform parent)
    {
        var place = _world.CreateObject(name, parent);
        place.AddComponent<Model>(model => model.Shape = _world.Content.Find<ModelRecipe>("Box"));
        return place.Transform;
    }

    private BoxCollider Solid(string name, Vector3 place)
    {
        var solid = _world.CreateObject(name);
        solid.Transform.Position = place;
        return solid.AddComponent<BoxCollider>(collider => collider.Size = new Vector3(2, 4, 1));
    }

    public sealed class StakeRow : TemplateList<Transform>;

    private sealed class LevelCamera : Component, IGameplayCamera
    {
        public Camera Camera => World.Find<Camera>()!;
    }

    private sealed class Site : Component, ILockedBuilding
    {
        public event Action? Full;

        public SceneObject Object { get; set; } = null!;

        public void Pay() => Full?.Invoke();
    }
}
