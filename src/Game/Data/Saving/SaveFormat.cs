using System.Globalization;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>How saved objects become JSON and BSON.</summary>
public static class SaveFormat
{
    // Shared, because it remembers what it has found out about each class.
    private static readonly SaveContractResolver Members = new();

    public static JsonSerializerSettings CreateSettings() => new()
    {
        ContractResolver = Members,
        Culture = CultureInfo.InvariantCulture,
        DateTimeZoneHandling = DateTimeZoneHandling.Utc,
        DateParseHandling = DateParseHandling.None,                     // or a player's name such as "2030-01-01" would be read as a date
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
    };
}
