namespace Tidemark.Game;

public interface IServiceScopeFactory
{
    IServiceScope CreateScope();
}
