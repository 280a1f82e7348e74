namespace Tidemark.Game;

public static class LayoutAlignmentApiExtensions
{
    public static T SetAlignment<T>(this T layout, Align alignment) where T : ILayoutAlignmentApi
    {
        layout.Alignment = alignment;
        return layout;
    }
}
