/*
 * Checks how a camera maps between the window and the world, and what it hands to the graphics
 * device. Each test gets its world from CreateWorld, which puts a camera at the origin and shares
 * the window of the fixture, so a test can resize it afterwards.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests.Graphics;

public sealed class CameraTests
{
    private readonly HeadlessWindow _window = new() { Size = new Vector2(1280, 720) };

    [Theory]
    [InlineData(1280, 720, 36)]
    [InlineData(720, 1280, 60)]
    public void ItSeesTheSameAngleAcrossTheShorterSideOfTheWindow(float width, float height, float upright)
    {
        using var world = CreateWorld(out var camera);
        _window.Size = new Vector2(width, height);
        (camera.FieldOfView, camera.Across) = (36, 36);
        // The middle of the upper edge, since Y grows upwards on the screen. The camera looks
        // level, so the arcsine of the ray's Y is half the upright angle. In the tall window the
        // 36 degrees lie across, and upright it is 2 * atan(tan 18° * 1280 / 720), about 60.
        var top = camera.ScreenToRay(new Vector2(width / 2, height)).Direction;
        Assert.Equal(upright, 2 * float.RadiansToDegrees(MathF.Asin(top.Y)), 0.1f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APointOnTheScreenLeadsBackToWhatIsSeenThere(bool isOrthographic)
    {
        using var world = CreateWorld(out var camera);
        camera.IsOrthographic = isOrthographic;
        camera.Transform.Position = new Vector3(1, 8, -6);
        camera.Transform.LookAt(Vector3.Zero);
        var point = new Vector3(2, 0, 1);
        var seen = camera.WorldToScreen(point);
        var ground = camera.ScreenToRay(new Vector2(seen.X, seen.Y)).AtHeight(0);
        Assert.True(Vector3.Distance(point, ground!.Value) < 0.001f);
        // The point lies to the right of the line of sight, hence beyond the middle of the 1280
        // pixels, and in front of the camera.
        Assert.True(seen.X > 640 && seen.Z > 0);
    }

    [Fact]
    public void WhatLiesBehindIsOutsideTheWindow()
    {
        using var world = CreateWorld(out var camera);
        // This point lies exactly on the axis, where a plain projection would put it in the middle
        // of the window.
        var seen = camera.WorldToScreen(new Vector3(0, 0, -3));
        Assert.True(seen.Z <= 0 && seen.X < 0);
    }

    [Fact]
    public void ACopyOfTheWindowHasItsShadows()
    {
        var album = new Album();
        using var world = CreateWorld(out var camera, album);
        world.Tick();
        camera.Render(new RenderTexture(8, 8));
        // The same list is expected, not an equal one: the extra picture takes over the casters
        // that the tick has gathered.
        Assert.Same(world.Graphics.Pictures[0].Casters, album.Casters);
        Assert.Null(camera.Target);
    }

    private World CreateWorld(out Camera camera, IGraphicsDevice? device = null)
    {
        var world = new World(platform: new Platform { Window = _window, Graphics = device ?? new HeadlessGraphics() }) { ThrowsErrors = true };
        camera = world.CreateObject("Camera").AddComponent<Camera>();
        return world;
    }

    /// <summary>Keeps what casts shadows in the last picture that was drawn at once.</summary>
    private sealed class Album : IGraphicsDevice
    {
        public IReadOnlyList<DrawnMesh> Casters { get; private set; } = [];
        public GraphicsQuality Quality { get; } = new();

        public Color32[] Read(Texture texture) => [];
        public void Draw(IReadOnlyList<CameraPicture> pictures) => Casters = pictures[0].Casters;
        public void Copy(Texture from, RenderTexture to, Material? material = null, int pass = 0) { }
    }
}
