namespace Tidemark.Game;

public interface ILayoutAlignmentApi
{
    Align Alignment { get; set; }
}
