using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>
/// Ends the reading at a value of another shape, such as a record where a list belongs. Whoever stepped over it would take what
/// lies inside for the members that follow, and all the rest of the save would begin anew without a word.
/// </summary>
internal static class SavedShape
{
    /// <summary>Whether the reader stands at a single value, not at the beginning of several.</summary>
    public static bool IsSingle(JsonReader reader) => reader.TokenType is not (JsonToken.StartObject or JsonToken.StartArray);

    /// <exception cref="JsonSerializationException">The value does not fit.</exception>
    public static void Expect(JsonReader reader, Type type, bool fits)
    {
        if (!fits)
            throw new JsonSerializationException($"What stands at {reader.Path} ({reader.TokenType}) is no {type.Name}.");
    }
}
