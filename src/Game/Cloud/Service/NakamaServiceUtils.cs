using System.Globalization;

namespace Tidemark.Game.Cloud;

/// <summary>Splits server addresses and the keys of stored saves into their parts.</summary>
public static class NakamaServiceUtils
{
    private const string SchemeEnd = "://";
    private const int IdLength = 36;

    /// <returns>The scheme and the rest of the address. An address without a scheme counts as https.</returns>
    public static (string Scheme, string Host) ParseServerUrl(string? url)
    {
        var end = (url ?? "").IndexOf(SchemeEnd, StringComparison.Ordinal);
        return end <= 0 ? ("https", url ?? "") : (url![..end], url[(end + SchemeEnd.Length)..]);
    }

    /// <param name="url">With or without a scheme and a port.</param>
    /// <param name="port">Used when the address has no port.</param>
    /// <returns>Null when the text cannot be the address of a server.</returns>
    public static Uri? ParseServerAddress(string? url, int port)
    {
        var (scheme, host) = ParseServerUrl(url?.Trim());
        if (!Uri.TryCreate($"{scheme}://{host}", UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https") || address.Host.Length == 0
            || address.PathAndQuery != "/" || address.Fragment.Length > 0 || address.UserInfo.Length > 0)
            return null;
        // An address without a port gets the given one, not the usual port of its scheme.
        var hasPort = host.TrimEnd('/').EndsWith($":{address.Port}", StringComparison.Ordinal);
        if (hasPort ? address.Port == 0 : port is <= 0 or > ushort.MaxValue)
            return null;
        return hasPort ? address : new UriBuilder(address) { Port = port }.Uri;
    }

    /// <summary>Splits a key into its parts. Keys look like "ID-header" or "ID-block-3".</summary>
    /// <returns>False for a key without these parts. The name is not checked.</returns>
    public static bool ParseStorageKey(string key, out string? id, out string? name, out int index)
    {
        (id, name, index) = (null, null, -1);
        var separator = key.Length < IdLength ? -1 : key.IndexOf('-', IdLength);
        if (separator < 0)
            return false;
        id = key[..separator];
        var next = key.IndexOf('-', separator + 1);
        name = next < 0 ? key[(separator + 1)..] : key[(separator + 1)..next];
        if (next < 0)
            return true;
        if (int.TryParse(key.AsSpan(next + 1), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out index))
            return true;
        index = -1;
        return false;
    }
}
