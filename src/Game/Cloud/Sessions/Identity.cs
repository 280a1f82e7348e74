using System.Security.Cryptography;
using System.Text;

namespace Tidemark.Game.Cloud;

/// <summary>Hides ids in logs and files. Each id is as good as a password: it alone opens its account.</summary>
internal static class Identity
{
    private const int ShownLength = 4;

    /// <summary>Enough of an id to tell two apart in a log.</summary>
    public static string Mask(string id) => id.Length > 2 * ShownLength ? id[..ShownLength] + "***" : "***";

    /// <summary>Stands for an id where only a comparison is needed, so that the id itself need not be kept.</summary>
    public static string Hash(string id) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(id)));
}
