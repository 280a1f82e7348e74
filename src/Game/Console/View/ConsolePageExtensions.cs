namespace Tidemark.Game;

public static class ConsolePageExtensions
{
    /// <param name="title">The title of the page; if it is empty, the page shows its number.</param>
    public static ConsolePage AddPage(this IDevConsoleDesigner designer, string title, bool scrollable)
    {
        var page = ConsolePage.Create(scrollable);
        page.Title = title;
        designer.AddPage(page);
        return page;
    }
}
