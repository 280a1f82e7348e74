namespace Tidemark.Game;

public static class Vector2InputFieldExtensions
{
    public static Vector2InputField AddVector2InputField(this IConsoleContainerWidget container) => container.Place(new Vector2InputField());
    public static Vector2InputField AddVector2Property(this IConsoleContainerWidget container, string title) => container.Place(new Vector2InputField(title));
}
