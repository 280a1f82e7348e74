using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Play;

/// <summary>Lets the C library keep freed memory. Without a graphics card, returning it to Linux after each picture can take half of the drawing time.</summary>
internal static partial class FreedMemory
{
    // Options of mallopt: M_TRIM_THRESHOLD, M_TOP_PAD, M_MMAP_THRESHOLD.
    private const int GiveBackFrom = -1, TakeMore = -2, AskSystemFrom = -3;
    private const int Megabyte = 1 << 20;

    /// <summary>Call this after the game has loaded, not before: these settings make loading slower.</summary>
    public static void Keep() => Tell(static () =>
    {
        _ = SetOption(GiveBackFrom, 128 * Megabyte);
        _ = SetOption(TakeMore, 8 * Megabyte);
        _ = SetOption(AskSystemFrom, 32 * Megabyte);
    });

    /// <summary>Returns the memory that is free now to the system.</summary>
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
            // Some C libraries have no such settings.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int name, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
