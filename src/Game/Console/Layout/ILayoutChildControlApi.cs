namespace Tidemark.Game;

/// <summary>Whether a layout sets the size of its widgets, and whether they spread over all its room.</summary>
public interface ILayoutChildControlApi
{
    bool ControlChildWidth { get; set; }
    bool ControlChildHeight { get; set; }
    bool ExpandChildWidth { get; set; }
    bool ExpandChildHeight { get; set; }
}
