namespace Tidemark.Game;

internal static class ConsoleContainerExtensions
{
    public static T Place<T>(this IConsoleContainerWidget container, T widget) where T : IConsoleWidget
    {
        container.AddWidget(widget);
        return widget;
    }
}
