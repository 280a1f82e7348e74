using System.Globalization;
using Tidemark.Game;

namespace Tidemark.Desktop;

/// <summary>
/// Keeps two games from using the same saves, as they would write over each other's progress. The claim ends with the program, even after a crash.
/// </summary>
internal static class FolderClaim
{
    /// <summary>How Windows, Linux and macOS say that another program holds a file.</summary>
    private static readonly int[] HeldByAnother = [unchecked((int)0x80070020), 11, 35];

    /// <param name="warn">Called if nothing can be written in the folder. The game goes on without a claim.</param>
    /// <returns>The claim, to be disposed of when the game ends; null after a warning.</returns>
    /// <exception cref="StartException">Another run of the game uses the folder.</exception>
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
