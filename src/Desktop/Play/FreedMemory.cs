using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Play;

/// <summary>
/// Stops the C library from returning freed memory to Linux after each picture. Without a graphics card the driver takes and frees
/// megabytes for each, and the calls to the system took half of the drawing thread's time in a large scene.
/// </summary>
internal static partial class FreedMemory
{
    // Options of mallopt: M_TRIM_THRESHOLD, M_TOP_PAD, M_MMAP_THRESHOLD.
    private const int GiveBackFrom = -1, TakeMore = -2, AskSystemFrom = -3;
    private const int Megabyte = 1 << 20;

    /// <summary>Lets the process keep freed memory from now on. Call this only after the start, which it would slow down.</summary>
    public static void Keep() => Tell(static () =>
    {
        _ = SetOption(GiveBackFrom, 128 * Megabyte);
        _ = SetOption(TakeMore, 8 * Megabyte);
        _ = SetOption(AskSystemFrom, 32 * Megabyte);
    });

    /// <summary>Gives back memory that was only needed to get ready, such as for the driver's shaders.</summary>
    public static void GiveBack() => Tell(static () => _ = Trim(0));

    private static void Tell(Action tell)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            tell();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other C libraries have no such settings, and need none.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int name, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
