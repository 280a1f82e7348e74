namespace Tidemark.Game;

public interface ILayoutPaddingApi
{
    Edges Padding { get; set; }
}
