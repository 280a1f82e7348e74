using System.Globalization;
using Tidemark.Game;

namespace Tidemark.Desktop;

/// <summary>
/// Keeps a second run of the game away from the saves: the one that ends last would write over all that was played in the other.
/// The claim ends with the program, even after a crash.
/// </summary>
internal static class FolderClaim
{
    /// <summary>How Windows, Linux and macOS say that another program holds a file.</summary>
    private static readonly int[] HeldByAnother = [unchecked((int)0x80070020), 11, 35];

    /// <param name="warn">Called when nothing can be written in the folder. The player may play nevertheless.</param>
    /// <returns>The claim, to be held while the game runs; null if nothing can be written in the folder.</returns>
    /// <exception cref="StartException">Another run of the game has the folder.</exception>
    public static IDisposable? Take(string folder, Action<string> warn)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(Path.Combine(folder, "running.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException error) when (HeldByAnother.Contains(error.HResult))
        {
            throw new StartException(EarlyText.Get("running_already_key", folder));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            warn(string.Format(CultureInfo.CurrentCulture, EarlyText.Get("folder_unwritable_key", folder), error.Message));
            return null;
        }
    }
}
