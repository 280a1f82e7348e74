namespace Tidemark.Game;

public static class ConsoleWindowExtensions
{
    public static ConsoleWindow AddWindow(this IConsolePage page, string caption)
    {
        var window = ConsoleWindow.Create();
        window.Caption = caption;
        page.AddWidget(window);
        return window;
    }
}
