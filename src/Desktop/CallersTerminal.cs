using System.Runtime.InteropServices;

namespace Tidemark.Desktop;

/// <summary>Joins the terminal from which the game was called. On Windows the finished game has no terminal of its own, so its messages would be lost.</summary>
internal static partial class CallersTerminal
{
    private const int Output = -11;
    private const uint Caller = uint.MaxValue;

    /// <summary>Does nothing where the output already goes to a terminal or a file.</summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows() && GetStdHandle(Output) == 0)
            AttachConsole(Caller);
    }

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int stream);

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);
}
