namespace Tidemark.Game;

/// <summary>The height of a widget; -1 leaves it to the widget.</summary>
public interface ILayoutHeightApi
{
    float MinHeight { get; set; }
    float PreferredHeight { get; set; }

    /// <inheritdoc cref="ILayoutWidthApi.FlexibleWidth"/>
    float FlexibleHeight { get; set; }
}
