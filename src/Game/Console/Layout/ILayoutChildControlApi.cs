namespace Tidemark.Game;

/// <summary>Whether a layout gives its widgets their size, and whether they take all room there is.</summary>
public interface ILayoutChildControlApi
{
    bool ControlChildWidth { get; set; }
    bool ControlChildHeight { get; set; }
    bool ExpandChildWidth { get; set; }
    bool ExpandChildHeight { get; set; }
}
