namespace Tidemark.Game;

public interface ILayoutSpacingApi
{
    float Spacing { get; set; }
}
