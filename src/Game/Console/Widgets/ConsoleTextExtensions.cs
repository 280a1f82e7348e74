namespace Tidemark.Game;

public static class ConsoleTextExtensions
{
    public static ConsoleText AddText(this IConsoleContainerWidget container, string text = "") => container.Place(ConsoleText.Create(text));

    public static ConsoleText AddLabelProperty(this IConsoleContainerWidget container, string title, string text) =>
        container.AddPropertyLayout(title).AddText(text).SetFlexibleWidth(1);
}
