using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Ends the reading at a value of the wrong shape. Otherwise the rest of the save would be lost without a word.</summary>
internal static class SavedShape
{
    public static bool IsSingle(JsonReader reader) => reader.TokenType is not (JsonToken.StartObject or JsonToken.StartArray);

    public static void Expect(JsonReader reader, Type type, bool fits)
    {
        if (!fits)
            throw new JsonSerializationException($"What stands at {reader.Path} ({reader.TokenType}) is no {type.Name}.");
    }
}
