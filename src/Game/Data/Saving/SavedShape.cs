using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Throws if a value has the wrong shape. Reading on would lose the rest of the save without a word.</summary>
internal static class SavedShape
{
    public static bool IsSingle(JsonReader reader) => reader.TokenType is not (JsonToken.StartObject or JsonToken.StartArray);

    public static void Expect(JsonReader reader, Type type, bool fits)
    {
        if (!fits)
            throw new JsonSerializationException($"What stands at {reader.Path} ({reader.TokenType}) is no {type.Name}.");
    }
}
