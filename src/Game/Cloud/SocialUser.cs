using System.Text;

namespace Tidemark.Game;

/// <summary>
/// The player as the platform's own games service would know him. A computer has none, so he gets a random id when he first signs
/// in, in a file beside his saves. On another computer the same file makes him the same player.
/// </summary>
public sealed class SocialUser
{
    public const string FileName = "player-id.txt";

    // What the server takes as an id.
    private const int LeastLength = 6, MostLength = 128;

    private string? _id;

    public static SocialUser Current => World.Current.State<SocialUser>();

    /// <summary>Empty while he has never signed in.</summary>
    public string Id => _id ??= Read();

    public bool IsAuthenticated => Id.Length > 0;

    /// <summary>Signs him in.</summary>
    /// <param name="callback">Hears whether that went well.</param>
    public void Authenticate(Action<bool> callback)
    {
        if (!IsAuthenticated)
            _id = Read() is { Length: > 0 } id ? id : Create();
        callback(IsAuthenticated);
    }

    /// <summary>Whether a text can be an id.</summary>
    public static bool IsId(string text) => text.Length is >= LeastLength and <= MostLength && text.All(letter => letter is > ' ' and < '\x7F');

    /// <summary>Makes him the player with this id. His own is kept beside it, since an island may belong to it too.</summary>
    /// <returns>False when it cannot be written.</returns>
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

    /// <summary>An id that is not kept would leave the player's island behind with the next start.</summary>
    private static string Create()
    {
        // One that cannot be read just now may belong to an island.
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
