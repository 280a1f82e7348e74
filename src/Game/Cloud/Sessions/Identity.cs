using System.Security.Cryptography;
using System.Text;

namespace Tidemark.Game.Cloud;

/// <summary>Hides ids in logs and files. Each id is as good as a password: it alone opens its account.</summary>
internal static class Identity
{
    private const int ShownLength = 4;

    /// <summary>Shortens an id, so that a log does not give it away.</summary>
    public static string Mask(string id) => id.Length > 2 * ShownLength ? id[..ShownLength] + "***" : "***";

    /// <summary>Lets an id be recognised without being kept.</summary>
    public static string Hash(string id) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(id)));
}
