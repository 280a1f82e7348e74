namespace Tidemark.Game;

public static class IntInputFieldExtensions
{
    public static IntInputField AddIntInputField(this IConsoleContainerWidget container) => container.Place(new IntInputField());
    public static IntInputField AddIntProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddIntInputField();
}
