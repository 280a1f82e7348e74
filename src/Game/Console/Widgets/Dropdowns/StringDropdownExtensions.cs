namespace Tidemark.Game;

public static class StringDropdownExtensions
{
    public static StringDropdown AddStringDropdown(this IConsoleContainerWidget container) => container.Place(new StringDropdown());
    public static StringDropdown AddStringDropdownProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddStringDropdown();
}
