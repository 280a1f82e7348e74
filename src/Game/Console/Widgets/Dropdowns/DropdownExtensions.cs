namespace Tidemark.Game;

/// <summary>Adds dropdowns to a container, those called properties behind a title in a row of their own.</summary>
public static class DropdownExtensions
{
    public static IntDropdown AddIntDropdown(this IConsoleContainerWidget container) => container.Place(new IntDropdown());
    public static IntDropdown AddIntDropdownProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddIntDropdown();
    public static StringDropdown AddStringDropdown(this IConsoleContainerWidget container) => container.Place(new StringDropdown());
    public static StringDropdown AddStringDropdownProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddStringDropdown();
    public static EnumDropdown<T> AddEnumDropdown<T>(this IConsoleContainerWidget container) where T : struct, Enum => container.Place(new EnumDropdown<T>());

    public static EnumDropdown<T> AddEnumDropdownProperty<T>(this IConsoleContainerWidget container, string title) where T : struct, Enum =>
        container.AddPropertyLayout(title).AddEnumDropdown<T>();
}
