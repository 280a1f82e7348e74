namespace Tidemark.Game;

public static class LayoutWidthApiExtensions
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
}
