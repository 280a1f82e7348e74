namespace Tidemark.Game;

public static class Vector3InputFieldExtensions
{
    public static Vector3InputField AddVector3InputField(this IConsoleContainerWidget container) => container.Place(new Vector3InputField());
    public static Vector3InputField AddVector3Property(this IConsoleContainerWidget container, string title) => container.Place(new Vector3InputField(title));
}
