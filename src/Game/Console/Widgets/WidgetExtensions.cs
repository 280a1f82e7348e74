namespace Tidemark.Game;

public static class WidgetExtensions
{
    public static T SetInteractable<T>(this T widget, bool value) where T : IConsoleInteractableWidget
    {
        widget.Interactable = value;
        return widget;
    }

    public static T AddValueChangedHandler<T>(this T widget, Action<T> handler) where T : IValueChangedApi<T>
    {
        widget.ValueChanged += handler;
        return widget;
    }

    public static T AddEndEditHandler<T>(this T widget, Action<T> handler) where T : IEndEditChangedApi<T>
    {
        widget.EndEdit += handler;
        return widget;
    }

    /// <summary>Adds a widget and goes on with it.</summary>
    internal static T Place<T>(this IConsoleContainerWidget container, T widget) where T : IConsoleWidget
    {
        container.AddWidget(widget);
        return widget;
    }
}
