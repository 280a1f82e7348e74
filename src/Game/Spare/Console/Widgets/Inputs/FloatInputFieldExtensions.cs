namespace Tidemark.Game;

public static class FloatInputFieldExtensions
{
    public static FloatInputField AddFloatInputField(this IConsoleContainerWidget container) => container.Place(new FloatInputField());
    public static FloatInputField AddFloatProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddFloatInputField();
}
