namespace Tidemark.Game;

public static class IntDropdownExtensions
{
    public static IntDropdown AddIntDropdown(this IConsoleContainerWidget container) => container.Place(new IntDropdown());
    public static IntDropdown AddIntDropdownProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddIntDropdown();
}
