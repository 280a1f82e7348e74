namespace Tidemark.Game;

/// <summary>Set widths and heights in a chain.</summary>
public static class LayoutSizeExtensions
{
    public static T SetMinWidth<T>(this T widget, float width) where T : ILayoutWidthApi
    {
        widget.MinWidth = width;
        return widget;
    }

    public static T SetPreferredWidth<T>(this T widget, float width) where T : ILayoutWidthApi
    {
        widget.PreferredWidth = width;
        return widget;
    }

    public static T SetFlexibleWidth<T>(this T widget, float weight) where T : ILayoutWidthApi
    {
        widget.FlexibleWidth = weight;
        return widget;
    }

    public static T SetFixedWidth<T>(this T widget, float width) where T : ILayoutWidthApi => widget.SetFlexibleWidth(-1).SetMinWidth(width).SetPreferredWidth(width);

    public static T SetMinHeight<T>(this T widget, float height) where T : ILayoutHeightApi
    {
        widget.MinHeight = height;
        return widget;
    }

    public static T SetPreferredHeight<T>(this T widget, float height) where T : ILayoutHeightApi
    {
        widget.PreferredHeight = height;
        return widget;
    }

    public static T SetFlexibleHeight<T>(this T widget, float weight) where T : ILayoutHeightApi
    {
        widget.FlexibleHeight = weight;
        return widget;
    }

    public static T SetFixedHeight<T>(this T widget, float height) where T : ILayoutHeightApi => widget.SetFlexibleHeight(-1).SetMinHeight(height).SetPreferredHeight(height);
}
