using System.Numerics;

namespace Tidemark.Game;

/// <summary>A thin widget that separates others.</summary>
public abstract class Spacer : SizedWidgetView
{
    private LayoutOrientation _orientation;

    public LayoutOrientation Orientation { get => _orientation; set => SetOrientation(value); }

    protected abstract float Thickness { get; }

    /// <summary>Vertical in a <see cref="ConsoleHorizontalLayout"/>, horizontal everywhere else.</summary>
    internal static LayoutOrientation OrientationIn(IConsoleContainerWidget container) =>
        container is ConsoleHorizontalLayout ? LayoutOrientation.Vertical : LayoutOrientation.Horizontal;

    /// <param name="updateView">False while more changes will follow.</param>
    public void SetOrientation(LayoutOrientation orientation, bool updateView = true)
    {
        if (_orientation == orientation)
            return;
        _orientation = orientation;
        if (updateView)
            UpdateView();
    }

    protected void UpdateView()
    {
        var isUpright = _orientation == LayoutOrientation.Vertical;
        LayoutElement.Preferred = isUpright ? new Vector2(Thickness, -1) : new Vector2(-1, Thickness);
        LayoutElement.Flexible = isUpright ? new Vector2(-1, 1) : new Vector2(1, -1);
    }
}
