namespace Tidemark.Game;

/// <summary>Lengths are in units of the interface; -1 leaves them to the widget.</summary>
public interface ILayoutWidthApi
{
    float MinWidth { get; set; }
    float PreferredWidth { get; set; }

    /// <summary>Its weight when room is left.</summary>
    float FlexibleWidth { get; set; }
}
