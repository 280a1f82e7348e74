using System.Numerics;

namespace Tidemark.Game;

/// <summary>Something thin that goes from side to side of a column, or from top to bottom of a row.</summary>
public abstract class Spacer : SizedWidgetView
{
    public LayoutOrientation Orientation
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }

    protected abstract float Thickness { get; }

    /// <summary>In a row things stand upright, everywhere else they lie.</summary>
    internal static LayoutOrientation OrientationIn(IConsoleContainerWidget container) =>
        container is ConsoleHorizontalLayout ? LayoutOrientation.Vertical : LayoutOrientation.Horizontal;

    protected void Fit()
    {
        var isUpright = Orientation == LayoutOrientation.Vertical;
        Item.Preferred = isUpright ? new Vector2(Thickness, -1) : new Vector2(-1, Thickness);
        Item.Flexible = isUpright ? new Vector2(-1, 1) : new Vector2(1, -1);
    }
}
