using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Cuts everything below its object off at its rectangle.</summary>
public sealed class ClipArea : Component, INeedsBox
{
    private Box Box => field ??= Box.Of(SceneObject);

    /// <summary>The next one above, as the canvas found it.</summary>
    internal ClipArea? Outer { get; set; }

    /// <summary>What is left to see, in units of the canvas.</summary>
    internal Rect Area { get; private set; }

    internal void Measure(Matrix4x4 toCanvas)
    {
        var (rect, place) = (Box.Rect, Transform.LocalToWorld * toCanvas);
        var (one, other) = (Vector2.Transform(rect.Min, place), Vector2.Transform(rect.Max, place));
        Area = new Rect(Vector2.Min(one, other), Vector2.Max(one, other));
        if (Outer is not null)
            Area = Area.Intersect(Outer.Area);
    }

    /// <summary>Whether a ray through the canvas meets what is left to see.</summary>
    internal bool Accepts(Ray ray) => Box.TryMeet(ray, out var point) && Box.Rect.Contains(point) && Outer?.Accepts(ray) != false;

    protected internal override void OnEnabled() => Canvas.MarkTree(Box);
    protected internal override void OnDisabled() => Canvas.MarkTree(Box);
}
