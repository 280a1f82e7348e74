using System.Security.Cryptography;
using System.Text;

namespace Tidemark.Game.Cloud;

/// <summary>Hides ids in logs and files. An id works like a password: whoever knows it can sign in to the account.</summary>
internal static class Identity
{
    private const int ShownLength = 4;

    /// <summary>Shortens an id, so that a log does not give it away.</summary>
    public static string Mask(string id) => id.Length > 2 * ShownLength ? id[..ShownLength] + "***" : "***";

    /// <summary>The session file keeps this hash instead of the player's id. It is enough to notice later that the id has changed.</summary>
    public static string Hash(string id) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(id)));
}
