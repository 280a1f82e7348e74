namespace Tidemark.Game;

/// <inheritdoc cref="ILayoutWidthApi"/>
public interface ILayoutHeightApi
{
    float MinHeight { get; set; }
    float PreferredHeight { get; set; }

    /// <inheritdoc cref="ILayoutWidthApi.FlexibleWidth"/>
    float FlexibleHeight { get; set; }
}
