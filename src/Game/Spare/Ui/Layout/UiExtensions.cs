using System.Numerics;

namespace Tidemark.Game;

public static class UiExtensions
{
    /// <summary>Scrolls until the item stands at the start of the view.</summary>
    public static void SnapTo(this ScrollView view, Transform item, Vector2 offset = default)
    {
        var way = FindWay(view, item);
        var place = view.Content.Position;
        view.Content.Position = offset + new Vector2(view.IsHorizontal ? way.X : place.X, view.IsVertical ? way.Y : place.Y);
    }

    /// <summary>As <see cref="SnapTo"/>, only from side to side.</summary>
    public static void SnapXTo(this ScrollView view, Transform item, float offset = 0) =>
        view.Content.Position = view.Content.Position with { X = FindWay(view, item).X + offset };

    /// <summary>As <see cref="SnapTo"/>, only up and down.</summary>
    public static void SnapYTo(this ScrollView view, Transform item, float offset = 0) =>
        view.Content.Position = view.Content.Position with { Y = FindWay(view, item).Y + offset };

    /// <summary>From the item to the pivot of the content, in the units of the view.</summary>
    private static Vector2 FindWay(ScrollView view, Transform item)
    {
        view.World.Ui.LayoutAll();
        var way = view.Transform.InverseTransformPoint(view.Content.Transform.Position) - view.Transform.InverseTransformPoint(item.Position);
        return new Vector2(way.X, way.Y);
    }
}
