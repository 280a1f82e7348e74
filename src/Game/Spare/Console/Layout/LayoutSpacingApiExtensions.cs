namespace Tidemark.Game;

public static class LayoutSpacingApiExtensions
{
    public static T SetSpacing<T>(this T layout, float spacing) where T : ILayoutSpacingApi
    {
        layout.Spacing = spacing;
        return layout;
    }
}
