using Newtonsoft.Json.Linq;

namespace Tidemark.Game.Cloud;

/// <summary>A piece of a long save, wrapped in a JSON object as the server demands.</summary>
internal static class GameSaveRawBlock
{
    /// <summary>Characters that the object adds to the piece.</summary>
    public const int ExtraLength = 11;

    /// <param name="piece">The piece, escaped as in a JSON string.</param>
    public static string ToJson(ReadOnlySpan<char> piece) => $"{{\"raw\": \"{piece}\"}}";

    /// <summary>The piece without its escapes.</summary>
    public static string GetPayload(string json) => (string?)JObject.Parse(json)["raw"] ?? throw new InvalidDataException("A block holds no piece.");
}
