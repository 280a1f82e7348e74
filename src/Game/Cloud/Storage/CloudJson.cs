using Newtonsoft.Json;

namespace Tidemark.Game.Cloud;

/// <summary>How records are written on the server. A save looks as it does in its file, only as text.</summary>
internal static class CloudJson
{
    public static string Write(object value) => JsonConvert.SerializeObject(value, SaveFormat.CreateSettings());

    /// <exception cref="InvalidDataException">There is nothing in it.</exception>
    public static T Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, SaveFormat.CreateSettings()) ?? throw new InvalidDataException($"The text holds no {typeof(T).Name}.");
}
