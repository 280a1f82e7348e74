namespace Tidemark.Game;

internal static class DevConsoleExtensions
{
    public static void Toggle(this IDevConsole console)
    {
        if (console.IsOpen)
            console.Close();
        else
            console.Open();
    }
}
