using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Puts values from a text that came over the net into settings.</summary>
public static class RemoteConfigUtils
{
    // Shared, because it remembers what it has learnt about each class.
    private static readonly RemoteConfigContractResolver Members = new();

    /// <summary>
    /// Changes what the text names and leaves all else alone: records are changed value by value, lists and maps replaced. At
    /// a value that makes no sense it stops; what came before it stays in force.
    /// </summary>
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
