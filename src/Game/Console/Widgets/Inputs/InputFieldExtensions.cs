namespace Tidemark.Game;

/// <summary>Adds fields to a container, those called properties behind a title in a row of their own.</summary>
public static class InputFieldExtensions
{
    public static IntInputField AddIntInputField(this IConsoleContainerWidget container) => container.Place(new IntInputField());
    public static IntInputField AddIntProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddIntInputField();
    public static FloatInputField AddFloatInputField(this IConsoleContainerWidget container) => container.Place(new FloatInputField());
    public static FloatInputField AddFloatProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddFloatInputField();
    public static StringInputField AddStringInputField(this IConsoleContainerWidget container) => container.Place(new StringInputField());
    public static StringInputField AddStringProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddStringInputField();

    public static Vector2InputField AddVector2InputField(this IConsoleContainerWidget container) => container.Place(new Vector2InputField());
    public static Vector2InputField AddVector2Property(this IConsoleContainerWidget container, string title) => container.Place(new Vector2InputField(title));
    public static Vector3InputField AddVector3InputField(this IConsoleContainerWidget container) => container.Place(new Vector3InputField());
    public static Vector3InputField AddVector3Property(this IConsoleContainerWidget container, string title) => container.Place(new Vector3InputField(title));
}
