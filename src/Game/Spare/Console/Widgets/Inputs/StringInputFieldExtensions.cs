namespace Tidemark.Game;

public static class StringInputFieldExtensions
{
    public static StringInputField AddStringInputField(this IConsoleContainerWidget container) => container.Place(new StringInputField());
    public static StringInputField AddStringProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddStringInputField();
}
