/*
 * Checks what renderers hand to the graphics: visibility, positions between ticks, materials and
 * meshes drawn once. The fixture sets a camera at the origin and a crate 10 metres before it, and
 * the tests read the result from the first picture after a tick.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests.Graphics;

public sealed class RendererTests : IDisposable
{
    private readonly World _world = new() { ThrowsErrors = true };
    private readonly Camera _camera;
    private readonly Crate _crate;

    public RendererTests()
    {
        _camera = _world.CreateObject("Camera").AddComponent<Camera>();
        _crate = _world.CreateObject("Crate").AddComponent<Crate>();
        _crate.Transform.Position = new Vector3(0, 0, 10);
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void SightIsReportedOnlyWhenItChanges()
    {
        var reports = new List<bool>();
        _crate.VisibilityChanged += reports.Add;
        _world.Run(0.1f);
        _crate.Transform.Position = new Vector3(0, 0, -10);
        _world.Run(0.1f);
        Assert.Equal([true, false], reports);

        _crate.Transform.Position = new Vector3(0, 0, 10);
        // The crate is back before the camera but switched off, so it stays unseen and no third
        // report may come.
        _crate.Enabled = false;
        _world.Run(0.1f);
        Assert.Equal(2, reports.Count);
        Assert.Empty(_world.Graphics.Pictures[0].Meshes);
    }

    [Fact]
    public void PicturesLieBetweenTwoTicksUnlessSomethingLeaps()
    {
        _world.Tick();
        _crate.Transform.Position += Vector3.UnitZ;
        _world.Tick();
        // The last two ticks had the crate at 10 and 11, and a quarter of the way between them is
        // 10.25.
        Assert.Equal(10.25f, DrawnAt(0.25f).Z);

        _crate.Transform.Position += new Vector3(0, 0, 5);
        _world.Tick();
        // From 11 to 16 in one tick counts as a leap: the crate is drawn at its new place at once,
        // not at 12.25.
        Assert.Equal(16, DrawnAt(0.25f).Z);

        _world.Tick();
        Assert.Equal(16, DrawnAt(0.25f).Z);
    }

    [Fact]
    public void OverridesAndOwnMaterialsBelongToOneRenderer()
    {
        var other = _world.CreateObject("Other").AddComponent<Crate>();
        var shared = new Material { Name = "Wood" };
        _crate.Materials[0] = other.Materials[0] = shared;
        _crate.SetOverride(0, PropertyId.LerpValue, 0.5f);
        // OwnMaterial gives this renderer a copy in place of the shared material. The glow
        // therefore doesn't reach the shared one, while the name is kept.
        other.OwnMaterial(0).Glow = 1;
        _world.Tick();

        Assert.Equal(0.5f, Slot(_crate).LerpValue);
        Assert.Equal(0, Slot(other).LerpValue);
        Assert.Equal(0, shared.Glow);
        Assert.Equal("Wood", other.Materials[0].Name);

        _crate.ClearOverrides();
        Assert.Equal(0, Slot(_crate).LerpValue);
    }

    [Fact]
    public void AMeshDrawnOnceIsGoneInTheNextTick()
    {
        _world.Graphics.DrawMesh(Crate.Shape, new Material(), Matrix4x4.CreateTranslation(0, 0, 5));
        _world.Tick();
        // The crate of the fixture and the mesh drawn once.
        Assert.Equal(2, _world.Graphics.Pictures[0].Meshes.Count);
        _world.Tick();
        Assert.Single(_world.Graphics.Pictures[0].Meshes);
    }

    private Vector3 DrawnAt(float between)
    {
        var picture = _world.Graphics.Pictures[0];
        // Single also asserts that nothing but the crate is drawn. A test with two renderers has
        // to use Slot instead.
        return picture.Meshes.Single().At(between, picture.Tick).Translation;
    }

    private DrawnSlot Slot(Crate crate) => _world.Graphics.Pictures[0].Meshes.Single(mesh => mesh == crate.Drawn).Slots[0];

    private sealed class Crate : Renderer
    {
        /// <summary>
        /// One triangle is enough, as the tests look at places and slots and not at the shape.
        /// </summary>
        public static readonly Mesh Shape = new("Crate",
            [new MeshVertex { Position = new Vector3(-1, -1, 0) }, new MeshVertex { Position = new Vector3(0, 1, 0) }, new MeshVertex { Position = new Vector3(1, -1, 0) }], [0, 1, 2]);

        public DrawnMesh? Drawn { get; private set; }

        protected internal override void OnCreated() => Drawn = ShowMesh(Shape);
    }
}
