namespace Tidemark.Game;

public static class EnumDropdownExtensions
{
    public static EnumDropdown<T> AddEnumDropdown<T>(this IConsoleContainerWidget container) where T : struct, Enum => container.Place(new EnumDropdown<T>());

    public static EnumDropdown<T> AddEnumDropdownProperty<T>(this IConsoleContainerWidget container, string title) where T : struct, Enum =>
        container.AddPropertyLayout(title).AddEnumDropdown<T>();
}
