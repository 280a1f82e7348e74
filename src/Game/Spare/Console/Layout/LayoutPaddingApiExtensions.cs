namespace Tidemark.Game;

public static class LayoutPaddingApiExtensions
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
}
