using Newtonsoft.Json;

namespace Tidemark.Game.Cloud;

/// <summary>Turns records into the JSON that the server stores, and back.</summary>
internal static class CloudJson
{
    public static string Write(object value) => JsonConvert.SerializeObject(value, SaveFormat.CreateSettings());

    /// <exception cref="InvalidDataException">The text holds no value.</exception>
    public static T Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, SaveFormat.CreateSettings()) ?? throw new InvalidDataException($"The text holds no {typeof(T).Name}.");
}
