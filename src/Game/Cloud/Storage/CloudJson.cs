using Newtonsoft.Json;

namespace Tidemark.Game.Cloud;

/// <summary>Writes and reads records on the server. A save has the same form as in its file, only as text.</summary>
internal static class CloudJson
{
    public static string Write(object value) => JsonConvert.SerializeObject(value, SaveFormat.CreateSettings());

    /// <exception cref="InvalidDataException">The text is empty.</exception>
    public static T Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, SaveFormat.CreateSettings()) ?? throw new InvalidDataException($"The text holds no {typeof(T).Name}.");
}
