namespace Tidemark.Game;

internal static class ConsoleContainerExtensions
{
    /// <summary>Adds a widget and returns it.</summary>
    public static T Place<T>(this IConsoleContainerWidget container, T widget) where T : IConsoleWidget
    {
        container.AddWidget(widget);
        return widget;
    }
}
