using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Changes settings as a text from the publisher says.</summary>
public static class RemoteConfigUtils
{
    // Shared, because it remembers what it has found out about each class.
    private static readonly RemoteConfigContractResolver Members = new();

    /// <summary>Changes the values that the text names, up to the first one that makes no sense. A list or map is replaced as a whole.</summary>
    public static void ApplyRemoteConfig(object target, string? json)
    {
        if (string.IsNullOrEmpty(json))
            return;
        try
        {
            var settings = SaveFormat.CreateSettings();
            settings.ContractResolver = Members;
            using var reader = new JsonTextReader(new StringReader(json));
            JsonSerializer.Create(settings).Populate(reader, target);
        }
        catch (Exception error)
        {
            Log.Error("Failed to apply remote config. See details below.");
            Log.Error(error.Message, error);
        }
        (target as LoomGameSettings)?.OnChanged();
    }
}
