namespace Tidemark.Game;

public interface IConsoleClosedHandler
{
    void OnConsoleClosed();
}
