namespace Tidemark.Game;

/// <summary>A thin line.</summary>
public sealed class Splitter : Spacer
{
    private float _lineWidth;

    protected override float Thickness => _lineWidth;

    public static Splitter Create(LayoutOrientation orientation)
    {
        var created = InternalResources.CreateFromResource<Splitter>("Controls/SplitterView");
        created.Orientation = orientation;
        return created;
    }

    // The template lies.
    protected override void OnCreated() => _lineWidth = PreferredHeight;
}
