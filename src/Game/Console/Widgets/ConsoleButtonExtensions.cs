namespace Tidemark.Game;

public static class ConsoleButtonExtensions
{
    public static ConsoleButton AddButton(this IConsoleContainerWidget container, string text = "") => container.Place(ConsoleButton.Create(text));
}
