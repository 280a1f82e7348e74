using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Cuts off what the children of its object show outside its rectangle.</summary>
public sealed class ClipArea : Component, INeedsBox
{
    [Authored(IsMain = true)] private float _corners;

    public float Corners { get => _corners; set => _corners = value; }

    private Box Box => field ??= Box.Of(SceneObject);

    /// <summary>The nearest clip area around this one.</summary>
    internal ClipArea? Outer { get; set; }

    /// <summary>The part of the canvas that stays visible inside this area, in units of the canvas.</summary>
    internal Rect Area { get; private set; }

    /// <summary>The radius of the corners of <see cref="Area"/>, in the same units.</summary>
    internal float AreaCorners { get; private set; }

    internal void Measure(Matrix4x4 toCanvas)
    {
        var (rect, place) = (Box.Rect, Transform.LocalToWorld * toCanvas);
        var (one, other) = (Vector2.Transform(rect.Min, place), Vector2.Transform(rect.Max, place));
        var whole = new Rect(Vector2.Min(one, other), Vector2.Max(one, other));
        Area = Outer is null ? whole : whole.Intersect(Outer.Area);
        // If the outer area cuts something off this one, the rest is drawn with square corners.
        AreaCorners = Area == whole ? MathF.Min(_corners * new Vector2(place.M11, place.M12).Length(), MathF.Min(whole.Width, whole.Height) / 2) : 0;
    }

    /// <summary>Whether a ray meets the area. Round corners count as square.</summary>
    internal bool Accepts(Ray ray) => Box.TryMeet(ray, out var point) && Box.Rect.Contains(point) && Outer?.Accepts(ray) != false;

    protected internal override void OnEnabled() => Canvas.MarkTree(Box);
    protected internal override void OnDisabled() => Canvas.MarkTree(Box);
}
