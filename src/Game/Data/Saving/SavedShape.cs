using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>
/// Ends the reading at a value of the wrong shape, such as a record in place of a list. If the reading went on, its content would be
/// taken for the members that follow, and the rest of the save would be lost without a word.
/// </summary>
internal static class SavedShape
{
    /// <summary>Whether the reader stands at a single value, and not at the start of a record or list.</summary>
    public static bool IsSingle(JsonReader reader) => reader.TokenType is not (JsonToken.StartObject or JsonToken.StartArray);

    /// <exception cref="JsonSerializationException">The value has the wrong shape.</exception>
    public static void Expect(JsonReader reader, Type type, bool fits)
    {
        if (!fits)
            throw new JsonSerializationException($"What stands at {reader.Path} ({reader.TokenType}) is no {type.Name}.");
    }
}
