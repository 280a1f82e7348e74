namespace Tidemark.Game;

/// <summary>A thin line.</summary>
public sealed class Splitter : Spacer
{
    public static Splitter Create(LayoutOrientation orientation)
    {
        var created = InternalResources.CreateFromResource<Splitter>("Controls/SplitterView");
        // The template lies.
        created.Fit(orientation, created.PreferredHeight);
        return created;
    }
}
