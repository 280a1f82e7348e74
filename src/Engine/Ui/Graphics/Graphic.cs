using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Something on a canvas that can be seen or touched.</summary>
public abstract class Graphic : Component, INeedsBox
{
    /// <summary>Units by which shadows and outlines may stand out of the box.</summary>
    private const float Overhang = 40;

    [Authored] private Color _color = Color.White;
    [Authored] private Material? _material;
    [Authored] private bool _isTarget = true;

    private int _seenPlace = -1;
    private int _seenPictures;
    private bool _isShapeStale = true;
    private bool _isMaterialStale = true;
    private bool _isBuilding;

    /// <summary>Inside <see cref="Build"/> the colour is opaque, since the opacity is applied later.</summary>
    public Color Color
    {
        get => _isBuilding ? _color.WithAlpha(1) : _color;
        set
        {
            if (_color.WithAlpha(1) != value.WithAlpha(1))
                MarkShape();
            _color = value;
        }
    }

    /// <summary>Null for the usual look of widgets.</summary>
    public Material? Material
    {
        get => _material;
        set
        {
            _material = value;
            MarkMaterial();
        }
    }

    /// <summary>Whether the graphic takes touches, and keeps them from widgets behind it.</summary>
    public bool IsTarget { get => _isTarget; set => _isTarget = value; }

    public Box Box => field ??= Box.Of(SceneObject);

    internal DrawnSheet Sheet { get; } = new() { IsOnCanvas = true };

    /// <summary>The nearest group at or above this object.</summary>
    internal Group? Group { get; set; }
    internal ClipArea? ClipArea { get; set; }

    /// <summary>Null for plain colours.</summary>
    protected virtual Texture? Texture => null;

    /// <summary>Pixels for each unit of a canvas that covers the window, to draw letters and signs sharp.</summary>
    protected float PixelsPerUnit => World.Ui.Scale;

    /// <summary>Lets the shape be built anew before it is seen again.</summary>
    public void MarkShape() => _isShapeStale = true;

    /// <summary>Lets <see cref="Drawn"/> choose the material again.</summary>
    public void MarkMaterial() => _isMaterialStale = true;

    /// <summary>Adds the triangles, in units of the box.</summary>
    protected virtual void Build(UiMesh mesh) { }

    /// <summary>The material to draw with, in place of the given one.</summary>
    protected virtual Material? Drawn(Material? given) => given;

    /// <summary>Sets a value that the shape depends on.</summary>
    protected void Reshape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkShape();
    }

    /// <summary>Sets a value that <see cref="Drawn"/> depends on.</summary>
    protected void Repaint<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkMaterial();
    }

    protected internal override void OnEnabled()
    {
        Sheet.Leap();
        _seenPlace = -1;
        Canvas.MarkTree(Box);
    }

    protected internal override void OnDisabled()
    {
        if (TryGetComponent<Box>(out var box))
            Canvas.MarkTree(box);
    }

    /// <summary>Lets the graphics of an object and its children jump to their new places, instead of gliding there.</summary>
    internal static void Leap(SceneObject place)
    {
        foreach (var component in place.Components)
        {
            if (component is Graphic graphic)
                graphic.Sheet.Leap();
        }
        foreach (var child in place.Transform.Children)
            Leap(child.SceneObject);
    }

    internal void HandOver(Matrix4x4 toCanvas, bool hasCanvasMoved, long tick)
    {
        if (_isMaterialStale)
        {
            _isMaterialStale = false;
            Sheet.Material = Drawn(_material);
        }
        if (hasCanvasMoved || Transform.Version != _seenPlace)
        {
            _seenPlace = Transform.Version;
            Sheet.MoveTo(Transform.LocalToWorld * toCanvas, tick);
        }
        Sheet.Alpha = Group is null ? _color.A : _color.A * Group.WholeAlpha;
        (Sheet.Clip, Sheet.ClipCorners) = (ClipArea?.Area, ClipArea?.AreaCorners ?? 0);
        if (ClipArea is not null && !IsNear(ClipArea.Area))
            Sheet.Alpha = 0;
        // A shape that nobody sees yet is built later, so that a screen opens sooner.
        if (Sheet.Alpha > 0 && (_isShapeStale || _seenPictures != World.Ui.PicturesVersion))
            BuildShape();
    }

    internal bool IsHit(Vector2 screen, Camera? camera, Ray ray)
    {
        if (!_isTarget || _color.A <= 0 || Group is not null && (!Group.BlocksAll || Group.WholeAlpha <= 0))
            return false;
        if (Transform.Scale is { X: 0 } or { Y: 0 } || !Box.TryMeet(ray, out var point) || !Box.Rect.Contains(point))
            return false;
        return ClipArea?.Accepts(ray) != false && IsAccepted(screen, camera);
    }

    private void BuildShape()
    {
        (_isShapeStale, _seenPictures) = (false, World.Ui.PicturesVersion);
        Sheet.Mesh.Clear();
        _isBuilding = true;
        try
        {
            Build(Sheet.Mesh);
            Sheet.Texture = Texture;
        }
        catch (Exception error)
        {
            World.Report(error, this);
        }
        finally
        {
            _isBuilding = false;
        }
    }

    private bool IsNear(Rect area)
    {
        var (place, half) = (Sheet.Now, Box.Rect.Size / 2);
        var center = Vector2.Transform(Box.Rect.Center, place);
        var reach = new Vector2(
            MathF.Abs(place.M11) * half.X + MathF.Abs(place.M21) * half.Y + Overhang,
            MathF.Abs(place.M12) * half.X + MathF.Abs(place.M22) * half.Y + Overhang);
        return area.Overlaps(new Rect(center - reach, center + reach));
    }

    private bool IsAccepted(Vector2 screen, Camera? camera)
    {
        for (var level = Transform; level is not null; level = level.Parent)
        {
            foreach (var component in level.SceneObject.Components)
            {
                if (component is IPointerFilter filter && component.IsActiveAndEnabled && !filter.Accepts(screen, camera))
                    return false;
            }
        }
        return true;
    }
}
