using System.Runtime.InteropServices;

namespace Tidemark.Desktop;

/// <summary>Lets the game write to the terminal from which it was started. On Windows its messages would be lost otherwise.</summary>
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
