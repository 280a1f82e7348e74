namespace Tidemark.Game;

/// <summary>Set how a container places its widgets, in a chain.</summary>
public static class LayoutGroupExtensions
{
    public static T SetPadding<T>(this T layout, Edges padding) where T : ILayoutPaddingApi
    {
        layout.Padding = padding;
        return layout;
    }

    public static T SetLeftPadding<T>(this T layout, float room) where T : ILayoutPaddingApi => layout.SetPadding(layout.Padding with { Left = room });
    public static T SetRightPadding<T>(this T layout, float room) where T : ILayoutPaddingApi => layout.SetPadding(layout.Padding with { Right = room });
    public static T SetTopPadding<T>(this T layout, float room) where T : ILayoutPaddingApi => layout.SetPadding(layout.Padding with { Top = room });
    public static T SetBottomPadding<T>(this T layout, float room) where T : ILayoutPaddingApi => layout.SetPadding(layout.Padding with { Bottom = room });

    public static T SetSpacing<T>(this T layout, float spacing) where T : ILayoutSpacingApi
    {
        layout.Spacing = spacing;
        return layout;
    }

    public static T SetAlignment<T>(this T layout, Align alignment) where T : ILayoutAlignmentApi
    {
        layout.Alignment = alignment;
        return layout;
    }

    public static T SetControlChildWidth<T>(this T layout, bool value) where T : ILayoutChildControlApi
    {
        layout.ControlChildWidth = value;
        return layout;
    }

    public static T SetControlChildHeight<T>(this T layout, bool value) where T : ILayoutChildControlApi
    {
        layout.ControlChildHeight = value;
        return layout;
    }

    public static T SetExpandChildWidth<T>(this T layout, bool value) where T : ILayoutChildControlApi
    {
        layout.ExpandChildWidth = value;
        return layout;
    }

    public static T SetExpandChildHeight<T>(this T layout, bool value) where T : ILayoutChildControlApi
    {
        layout.ExpandChildHeight = value;
        return layout;
    }
}
