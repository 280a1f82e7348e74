namespace Tidemark.Game;

/// <summary>A thin line.</summary>
public sealed class SplitterView : Spacer
{
    private float _lineWidth;

    protected override float Thickness => _lineWidth;

    public static SplitterView Create() => InternalResources.CreateFromResource<SplitterView>("Controls/SplitterView");

    // The template is horizontal, so its height is the width of the line.
    protected override void OnCreated() => _lineWidth = PreferredHeight;
}
