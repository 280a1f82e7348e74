using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Texture = Tidemark.Engine.Texture;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws what the cameras of a world see.</summary>
internal sealed unsafe partial class GraphicsDevice : IGraphicsDevice, IDisposable
{
    /// <summary>Words in the names of drivers that draw without a graphics card.</summary>
    private static readonly string[] CardlessDrivers = ["llvmpipe", "soft", "swiftshader"];

    private readonly GL _gl;
    private readonly DrawLog _log;
    private readonly Graveyard _graveyard;
    private readonly Textures _textures;
    private readonly SheetPainter _sheets;
    private readonly WorldPainter _world;
    private readonly TextureCopier _copier;
    private readonly PictureClock _clock;
    private readonly QualityPilot _pilot;
    private DrawSurface? _surface;
    private PictureQuality _quality = PictureQuality.Best, _windowQuality = PictureQuality.Best;

    /// <param name="texts">Null for the usual shaders.</param>
    public GraphicsDevice(GL gl, ShaderText? texts = null)
    {
        _gl = gl;
        texts ??= new ShaderText();
        var hasCard = HasCard(gl);
        _log = new DrawLog(gl, hasCard);
        _graveyard = new Graveyard(gl);
        _textures = new Textures(gl, _graveyard);
        _sheets = new SheetPainter(gl, _log, texts, _textures);
        _world = new WorldPainter(gl, _log, _graveyard, texts, _sheets);
        _copier = new TextureCopier(gl, texts, _textures);
        _clock = new PictureClock(gl);
        _pilot = new QualityPilot(hasCard ? 0 : PictureQuality.WithoutCard);
    }

    /// <summary>The quality that a benchmark asks for. If this is null, the game chooses.</summary>
    public PictureQuality? Wish { get; set; }

    public GraphicsQuality Quality { get; } = new();

    public GraphicsInfo Info => new(
        $"{_gl.GetStringS(StringName.Vendor)}, {_gl.GetStringS(StringName.Renderer)}", $"OpenGL {_gl.GetStringS(StringName.Version)}",
        ShaderLevel: float.TryParse(_gl.GetStringS(StringName.ShadingLanguageVersion).Split(' ')[0], CultureInfo.InvariantCulture, out var level) ? (int)MathF.Round(level * 10) : 0);

    /// <summary>Draw calls of the last picture.</summary>
    public int DrawCalls => _log.DrawCalls;

    /// <summary>Triangles of the last picture, in all its passes.</summary>
    public int Triangles => _log.Triangles;

    /// <param name="between">The moment to show between the last two ticks, from 0 for the earlier one to 1 for the later one.</param>
    public void Draw(IReadOnlyList<CameraPicture> pictures, float between, DrawTarget target)
    {
        _graveyard.Clear();
        _log.Begin();
        var isWindow = target.Framebuffer == 0 && target.Width > 0;
        if (isWindow && _clock.Begin() is { } milliseconds)
            _pilot.Watch(milliseconds);
        _quality = ChooseQuality(isWindow);
        if (target.Width > 0)
            _windowQuality = _quality;
        DrawAll(pictures, between, target);
        if (isWindow)
            _clock.End();
    }

    public void Draw(IReadOnlyList<CameraPicture> pictures)
    {
        for (var i = 0; i < pictures.Count; i++)
        {
            if (pictures[i].Target is null)
                throw new ArgumentException("Only a camera with a target can draw in the middle of a tick.", nameof(pictures));
        }
        Draw(pictures, 1, default);
    }

    public void Prepare(Mesh mesh, bool castsShadow) => mesh.DeviceCopy ??= MeshDraft.Of(mesh, castsShadow);

    public Color32[] Read(Texture texture)
    {
        if (texture is not RenderTexture target)
            return texture.Pixels ?? new Color32[texture.Width * texture.Height];
        var pixels = new Color32[texture.Width * texture.Height];
        _gl.BindTexture(TextureTarget.Texture2D, _textures.Target(target).Colors);
        fixed (Color32* first = &MemoryMarshal.GetArrayDataReference(pixels))
            _gl.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        return pixels;
    }

    /// <summary>The pixels of what was drawn into a target, rows from the bottom up.</summary>
    public Color32[] Read(DrawTarget target)
    {
        var pixels = new Color32[target.Width * target.Height];
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, target.Framebuffer);
        fixed (Color32* first = &MemoryMarshal.GetArrayDataReference(pixels))
            _gl.ReadPixels(0, 0, (uint)target.Width, (uint)target.Height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        return pixels;
    }

    public void Copy(Texture from, RenderTexture to, Material? material = null, int pass = 0) => _copier.Copy(from, to, material, pass);

    public void Dispose()
    {
        _clock.Dispose();
        _copier.Dispose();
        _world.Dispose();
        _sheets.Dispose();
    }

    private PictureQuality ChooseQuality(bool isWindow)
    {
        // Icons and screenshots may take long, so they get the best quality.
        var usual = Wish ?? (isWindow ? PictureQuality.Steps[_pilot.Step] : PictureQuality.Best);
        (Quality.UsualSamples, Quality.UsualShadows, Quality.UsualResolution) = (usual.Samples, usual.Shadows, usual.Resolution);
        return usual with { Samples = Quality.Samples, Shadows = Quality.Shadows, Resolution = Quality.ShadowResolution, IsFluent = isWindow };
    }

    private static bool HasCard(GL gl)
    {
        var name = gl.GetStringS(StringName.Renderer) ?? "";
        return !Array.Exists(CardlessDrivers, word => name.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    private void DrawAll(IReadOnlyList<CameraPicture> pictures, float between, DrawTarget target)
    {
        var isEmpty = true;
        for (var i = 0; i < pictures.Count; i++)
        {
            var picture = pictures[i];
            if (picture.Target is { } texture)
            {
                // A picture for the window gets no smoother edges than the window itself. An icon is drawn once and kept, so it may have smoother ones.
                var isForWindow = target.Width > 0 || _world.IsOfWindow(picture);
                var surface = _textures.Target(texture, isForWindow ? Math.Min(texture.Samples, _windowQuality.Samples) : texture.Samples);
                _world.Draw(picture, between, surface.Target, _world.IsOfWindow(picture) ? _windowQuality with { IsFluent = _quality.IsFluent } : _quality);
                DrawCanvases(picture, between, surface.Target);
                surface.Finish();
                continue;
            }
            if (HasWorld(picture) || isEmpty && picture.Level.HasSea && picture.Layers != 0)
                DrawWorld(picture, between, target);
            else if (isEmpty)
                _world.Begin(picture, target);
            isEmpty = false;
            DrawCanvases(picture, between, target);
        }
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Framebuffer);
    }

    private static bool HasWorld(CameraPicture picture) =>
        picture.Meshes.Count + picture.Sheets.Count + picture.Swarms.Count + picture.Ribbons.Count > 0 || picture.Canvases.Exists(static canvas => canvas.IsInWorld);

    /// <summary>Whether the world can be drawn right into the target, without a surface in between.</summary>
    private static bool IsDirect(DrawTarget target, in PictureQuality quality) => target.HasDepths && quality is { Samples: 0, Scale: 1 };

    private void DrawWorld(CameraPicture picture, float between, DrawTarget target)
    {
        RehearseIfDue(picture, between, target);
        if (IsDirect(target, _quality))
        {
            _world.Draw(picture, between, target, _quality);
            return;
        }
        var surface = FindSurface(target);
        _world.Draw(picture, between, surface.Target, _quality);
        surface.CopyTo(target);
    }

    /// <summary>The surface on which the world is drawn, before it is copied to the target.</summary>
    private DrawSurface FindSurface(DrawTarget target)
    {
        var (width, height) = (Math.Max(1, (int)(target.Width * _quality.Scale)), Math.Max(1, (int)(target.Height * _quality.Scale)));
        if (_surface is null || _surface.Width != width || _surface.Height != height || _surface.Samples != _quality.Samples)
            _surface = new DrawSurface(_gl, _graveyard, width, height, _quality.Samples);
        return _surface;
    }

    private void DrawCanvases(CameraPicture picture, float between, DrawTarget target)
    {
        _sheets.Clear();
        foreach (var canvas in CollectionsMarshal.AsSpan(picture.Canvases))
        {
            if (canvas.IsInWorld || canvas.Size.X <= 0 || canvas.Size.Y <= 0)
                continue;
            var scale = Matrix4x4.CreateScale(2 / canvas.Size.X, 2 / canvas.Size.Y, 0);
            foreach (var sheet in CollectionsMarshal.AsSpan(canvas.Sheets))
                _sheets.Add(sheet, sheet.At(between, picture.Tick), scale);
        }
        if (_sheets.Mark() == 0)
            return;
        _sheets.Send();
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Framebuffer);
        _gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        _gl.Disable(EnableCap.DepthTest);
        _sheets.Draw(0, _sheets.Mark(), Matrix4x4.Identity);
    }
}
