using System.Runtime.InteropServices;

namespace Tidemark.Desktop;

/// <summary>On Windows the game as it is given away opens no terminal, and writes to the one it was called from only if it joins that.</summary>
internal static partial class CallersTerminal
{
    private const int Output = -11;
    private const uint Caller = uint.MaxValue;

    /// <summary>Does nothing where the output already goes somewhere.</summary>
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
