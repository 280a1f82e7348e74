using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Gives its box a fixed ratio of width to height. The box fits into its place, or covers the whole place.</summary>
public sealed class KeepAspect : Component, INeedsBox, ILayoutElement
{
    [Authored(IsMain = true)] private float _ratio = 1;
    [Authored] private bool _covers;

    /// <summary>Width divided by height.</summary>
    public float Ratio
    {
        get => _ratio;
        set
        {
            if (_ratio == value)
                return;
            _ratio = value;
            Follow();
        }
    }

    public bool Covers => _covers;

    public LayoutSize? GetWidth() => null;

    public LayoutSize? GetHeight() => Ratio > 0 ? new LayoutSize(0, Box.Of(SceneObject).Rect.Width / Ratio) : null;

    internal Vector2 Limit(Vector2 place)
    {
        if (Ratio <= 0 || !Enabled)
            return place;
        var isTooWide = place.X > place.Y * Ratio;
        return isTooWide == Covers ? new Vector2(place.X, place.X / Ratio) : new Vector2(place.Y * Ratio, place.Y);
    }

    protected internal override void OnEnabled() => Follow();

    private void Follow()
    {
        if (!IsActiveAndEnabled)
            return;
        var box = Box.Of(SceneObject);
        box.Place();
        box.MarkLayout();
    }
}
