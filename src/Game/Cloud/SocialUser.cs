using System.Text;

namespace Tidemark.Game;

/// <summary>The player's identity for cloud saves: a random id in a file beside his saves. With this file he is the same player on another computer.</summary>
public sealed class SocialUser
{
    public const string FileName = "player-id.txt";

    // The lengths of an id that the server accepts.
    private const int LeastLength = 6, MostLength = 128;

    private string? _id;

    public static SocialUser Current => World.Current.State<SocialUser>();

    /// <summary>The player's id; empty while he has none.</summary>
    public string Id => _id ??= Read();

    public bool IsAuthenticated => Id.Length > 0;

    public void Authenticate(Action<bool> callback)
    {
        if (!IsAuthenticated)
            _id = Read() is { Length: > 0 } id ? id : Create();
        callback(IsAuthenticated);
    }

    public static bool IsId(string text) => text.Length is >= LeastLength and <= MostLength && text.All(letter => letter is > ' ' and < '\x7F');

    /// <summary>Replaces the player's id. The old one is kept in a file beside it, since cloud saves may belong to it, too.</summary>
    /// <returns>False when the old id cannot be kept, or the new one cannot be written.</returns>
    public bool Become(string id)
    {
        if (id == Id)
            return true;
        var files = World.Current.Files;
        try
        {
            if (files.Read(FileName) is { } own)
                files.Replace(files.FreeNameBeside(FileName, "earlier"), own, isPrivate: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"'{FileName}' cannot be kept, so it stays.", error);
            return false;
        }
        if (!TryWrite(id))
            return false;
        _id = id;
        return true;
    }

    private static string Read()
    {
        try
        {
            if (World.Current.Files.Read(FileName) is not { } content)
                return "";
            var id = Encoding.UTF8.GetString(content).Trim('\uFEFF', ' ', '\r', '\n', '\t');
            if (IsId(id))
                return id;
            Log.Warning($"'{FileName}' holds no id. It is kept as '{World.Current.Files.SetAside(FileName)}'.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"'{FileName}' cannot be read.", error);
        }
        return "";
    }

    /// <summary>Makes a new id and stores it. An id that cannot be stored is not used, as it would be lost at the next start.</summary>
    private static string Create()
    {
        // A file that cannot be read just now may hold the id of the player's cloud saves, so it is not replaced.
        if (World.Current.Files.Exists(FileName))
            return "";
        var id = Guid.NewGuid().ToString();
        return TryWrite(id) ? id : "";
    }

    private static bool TryWrite(string id)
    {
        try
        {
            World.Current.Files.Replace(FileName, Encoding.UTF8.GetBytes(id), isPrivate: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"'{FileName}' cannot be written, so nobody can sign in.", error);
            return false;
        }
    }
}
