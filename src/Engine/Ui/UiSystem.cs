using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Layout, drawing lists and pointer events of all canvases.</summary>
public sealed partial class UiSystem
{
    /// <summary>Units of the interface. Every screen has to fit into a window with these sides.</summary>
    private const float ShorterSide = 1080;
    private const float LongerSide = 1920;

    private readonly World _world;
    private readonly PointerRouter _pointers;
    private readonly PointerHover _hover;
    private readonly List<Camera> _cameras = [];
    private Vector2 _seenWindow;
    private int _seenPictures;

    internal UiSystem(World world)
    {
        _world = world;
        _pointers = new PointerRouter(world);
        _hover = new PointerHover(world);
        Focus = new UiFocus(world);
    }

    /// <summary>Lets keys and gamepads use the widgets.</summary>
    public UiFocus Focus { get; }

    /// <summary>The widget under the mouse that a click would press.</summary>
    public Component? Hovered => _hover.Widget;

    /// <summary>Pixels for each unit of the interface.</summary>
    public float Scale
    {
        get
        {
            var window = Vector2.Max(_world.Platform.Window.Size, Vector2.One);
            return MathF.Min(MathF.Min(window.X, window.Y) / ShorterSide, MathF.Max(window.X, window.Y) / LongerSide);
        }
    }

    /// <summary>The size of the window in units of the interface.</summary>
    public Vector2 Size => Vector2.Max(_world.Platform.Window.Size, Vector2.One) / Scale;

    /// <summary>Whether the window is wider than tall.</summary>
    public bool IsWide => _world.Platform.Window.Size is var size && size.X > size.Y;

    /// <summary>Grows when the window's size or a picture atlas has changed. All widgets then build their shapes anew.</summary>
    internal int PicturesVersion { get; private set; }

    /// <summary>The field in which the player is writing.</summary>
    public InputField? Edited { get; internal set; }

    /// <summary>The camera for canvases in the world that have no camera of their own.</summary>
    internal Camera? WorldCamera
    {
        get
        {
            _cameras.Clear();
            _world.FindAll(_cameras);
            foreach (var camera in _cameras)
            {
                if (camera is { IsActiveAndEnabled: true, IsOrthographic: false, Target: null })
                    return camera;
            }
            return null;
        }
    }

    /// <summary>Brings the drawing lists of all canvases up to date.</summary>
    internal void HandOver()
    {
        var canvases = _world.Graphics.Canvases;
        canvases.Clear();
        // A new letter may need a larger atlas, and then all shapes are built again.
        for (var round = 0; round < 3; round++)
        {
            foreach (var canvas in _canvases)
                canvas.HandOver(_world.Clock.Frame);
            var pictures = HashCode.Combine(_world.Platform.Glyphs.Atlas?.Version, _world.Platform.Sprites.Atlas?.Version);
            if (pictures == _seenPictures)
                break;
            _seenPictures = pictures;
            PicturesVersion++;
        }
        foreach (var canvas in _canvases)
            canvases.Add(canvas.Drawn);
    }
}
