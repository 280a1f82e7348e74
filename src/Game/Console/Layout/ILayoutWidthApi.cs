namespace Tidemark.Game;

/// <summary>The width of a widget; -1 leaves it to the widget.</summary>
public interface ILayoutWidthApi
{
    float MinWidth { get; set; }
    float PreferredWidth { get; set; }

    /// <summary>The widget's share of the free room, compared with the other widgets.</summary>
    float FlexibleWidth { get; set; }
}
