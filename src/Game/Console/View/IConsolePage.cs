namespace Tidemark.Game;

public interface IConsolePage : IConsoleContainerWidget
{
    string Title { get; }
}
