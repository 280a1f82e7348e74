using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    /// <summary>An amount of one resource, written as "15 Wood".</summary>
    public sealed class ResourceSet : IParsable<ResourceSet>
    {
        [JsonProperty] private ResourceType _type;
        [JsonProperty] private int _count;

        public ResourceType Type => _type;
        public int Count => _count;

        public static ResourceSet Create(ResourceType type, int count) => new() { _type = type, _count = count };

        public static ResourceSet Parse(string s, IFormatProvider? provider) => TryParse(s, provider, out var set) ? set : throw new FormatException($"'{s}' is no amount such as '15 Wood'.");

        public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, [NotNullWhen(true)] out ResourceSet? result)
        {
            result = s?.Split(' ') is [var count, var name] && int.TryParse(count, NumberStyles.None, CultureInfo.InvariantCulture, out var amount)
                && Enum.TryParse<ResourceType>(name, out var type) && Enum.IsDefined(type) && !char.IsDigit(name[0]) ? Create(type, amount) : null;
            return result is not null;
        }
    }
}
