namespace Tidemark.Game;

public static class LayoutHeightApiExtensions
{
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
