using System.Numerics;

namespace Tidemark.Game;

/// <summary>A shade with a hole in it. The sprite, which is clear in the middle, gives the hole its soft edge.</summary>
/// <remarks>Touches do not go through the hole, unless an <see cref="IPointerFilter"/> on the same object lets them.</remarks>
public sealed class RectHoleImage : BaseSpriteImage
{
    private Rect _rect;
    [Authored] private float _margin = 100;
    [Authored] private float _padding;
    [Authored] private float _rectLerp = 1;

    /// <summary>How far the soft edge of the hole reaches outwards.</summary>
    public float Margin { get => _margin; set => Reshape(ref _margin, value); }

    /// <summary>How far the soft edge of the hole reaches inwards.</summary>
    public float Padding { get => _padding; set => Reshape(ref _padding, value); }

    /// <summary>How far the hole has closed: at 0 it is as large as the element, at 1 it is <see cref="FocusedRect"/>.</summary>
    public float RectLerp { get => _rectLerp; set => Reshape(ref _rectLerp, value); }

    /// <summary>What the player shall look at, in the units of the element.</summary>
    public Rect FocusedRect { get => _rect; set => Reshape(ref _rect, value); }

    public Vector2 FocusedRectCenter { get => _rect.Center; set => FocusedRect = Rect.FromSize(value - _rect.Size / 2, _rect.Size); }
    public Vector2 FocusedRectSize { get => _rect.Size; set => FocusedRect = Rect.FromSize(_rect.Min, value); }
    public Rect PaddingRect => Grow(_rect, -_padding);
    public Rect MarnigRect => Grow(_rect, _margin);

    protected override float SpriteWidth => 2 * (_margin + _padding);

    /// <summary>Lets the hole close or open.</summary>
    public Tween DoLerpRect(float value, float duration) => World.Tweens.To(() => RectLerp, lerp => RectLerp = lerp, value, duration);

    protected override void Build(UiMesh mesh)
    {
        var whole = Box.Rect;
        var lerp = Math.Clamp(_rectLerp, 0, 1);
        var hole = Rect.FromSize(Vector2.Lerp(whole.Min, _rect.Min, lerp), Vector2.Lerp(whole.Size, _rect.Size, lerp));
        var inner = Grow(hole, -MathF.Min(_padding, MathF.Min(hole.Width, hole.Height) / 2));
        var outer = Grow(hole, _margin);

        var shape = Begin(mesh, fixBounds: true);
        AddCorner(ref shape, whole.Min, outer.Min, inner.Min, 0, 0);
        shape.AddCorner(inner.Min.X, outer.Min.Y, 0.5f, 0);
        shape.AddCorner(outer.Min.X, inner.Min.Y, 0, 0.5f);
        AddCorner(ref shape, new(whole.Min.X, whole.Max.Y), new(outer.Min.X, outer.Max.Y), new(inner.Min.X, inner.Max.Y), 0, 1);
        shape.AddCorner(outer.Min.X, inner.Max.Y, 0, 0.5f);
        shape.AddCorner(inner.Min.X, outer.Max.Y, 0.5f, 1);
        AddCorner(ref shape, whole.Max, outer.Max, inner.Max, 1, 1);
        shape.AddCorner(inner.Max.X, outer.Max.Y, 0.5f, 1);
        shape.AddCorner(outer.Max.X, inner.Max.Y, 1, 0.5f);
        AddCorner(ref shape, new(whole.Max.X, whole.Min.Y), new(outer.Max.X, outer.Min.Y), new(inner.Max.X, inner.Min.Y), 1, 0);
        shape.AddCorner(inner.Max.X, outer.Min.Y, 0.5f, 0);
        shape.AddCorner(outer.Max.X, inner.Min.Y, 1, 0.5f);

        AddSide(ref shape, 0, 1, 2, 3, 15, 16, 17, 18);
        AddSide(ref shape, 15, 16, 17, 19, 10, 11, 12, 14);
        AddSide(ref shape, 10, 11, 12, 13, 5, 6, 7, 9);
        AddSide(ref shape, 5, 6, 7, 8, 0, 1, 2, 4);
    }

    private static Rect Grow(Rect rect, float by) => new(rect.Min - new Vector2(by), rect.Max + new Vector2(by));

    /// <summary>Adds one corner of the element, then the same corner of the soft edge and of the clear middle.</summary>
    private static void AddCorner(ref SpriteShape shape, Vector2 whole, Vector2 outer, Vector2 inner, float u, float v)
    {
        shape.AddCorner(whole.X, whole.Y, u, v);
        shape.AddCorner(outer.X, outer.Y, u, v);
        shape.AddCorner(inner.X, inner.Y, 0.5f, 0.5f);
    }

    /// <summary>Fills the side of the shade between the corners a and b. Points 0 to 2 come from <see cref="AddCorner"/>; point 3 lies on the outer rim beside point 1.</summary>
    private static void AddSide(ref SpriteShape shape, int a0, int a1, int a2, int a3, int b0, int b1, int b2, int b3)
    {
        shape.AddTriangle(a0, b1, a1);
        shape.AddTriangle(b1, a0, b0);
        shape.AddTriangle(a1, a3, a2);
        shape.AddTriangle(b1, b2, b3);
        shape.AddTriangle(a3, b2, a2);
        shape.AddTriangle(b2, a3, b3);
    }
}
