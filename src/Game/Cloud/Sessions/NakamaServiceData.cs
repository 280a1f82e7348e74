using Newtonsoft.Json;

namespace Tidemark.Game.Cloud;

/// <summary>The session, kept for the next start. Never log it: it is as good as a password.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class NakamaServiceData : INakamaServiceData
{
    public const string NakamaServiceDataKey = "NakamaServiceData";
    private const string FileName = NakamaServiceDataKey + ".json";

    [JsonProperty] private Dictionary<string, string>? _customData;

    [JsonProperty(Order = -2)] public string AuthToken { get; set; } = "";
    [JsonProperty(Order = -1)] public string RefreshToken { get; set; } = "";

    public Task Writing { get; private set; } = Task.CompletedTask;

    public bool IsDirty { get; private set; }

    /// <summary>The stored session, or an empty one if none can be read.</summary>
    public static NakamaServiceData LoadOrCreate()
    {
        var (files, preferences) = (World.Current.Files, World.Current.Preferences);
        try
        {
            if (files.Read(FileName) is { } content)
                return Read(content);
            if (!preferences.Has(NakamaServiceDataKey))
                return new NakamaServiceData();
            // Earlier versions kept the session among the preferences.
            var moved = Read(System.Text.Encoding.UTF8.GetBytes(preferences.GetString(NakamaServiceDataKey)));
            files.Replace(FileName, moved.Pack(), isPrivate: true);
            ForgetPreference();
            return moved;
        }
        catch (Exception error)
        {
            Log.Warning($"The stored session cannot be read ({error.GetType().Name}), so a new one begins.");
            return new NakamaServiceData();
        }
    }

    public string GetString(string key, string defaultValue) => _customData?.GetValueOrDefault(key) ?? defaultValue;

    public void SetString(string key, string value)
    {
        (_customData ??= [])[key] = value;
        IsDirty = true;
    }

    /// <summary>Writes in the background, as the session may be renewed every minute.</summary>
    public void Save(bool force)
    {
        if (!force && !IsDirty)
            return;
        IsDirty = false;
        var (files, content) = (World.Current.Files, Pack());
        Writing = Writing.ContinueWith(_ => Write(files, content), TaskScheduler.Default);
    }

    public void Remove()
    {
        // Waits for a write that is still running, or the deleted file would come back.
        Writing.Wait();
        try
        {
            World.Current.Files.Delete(FileName);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("The stored session could not be removed.", error);
        }
        ForgetPreference();
    }

    private static void Write(FileStore files, byte[] content)
    {
        try
        {
            files.Replace(FileName, content, isPrivate: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("The session could not be stored; the next start has to sign in again.", error);
        }
    }

    private static void ForgetPreference()
    {
        World.Current.Preferences.Delete(NakamaServiceDataKey);
        World.Current.Preferences.Flush();
    }

    private byte[] Pack()
    {
        using var stream = new MemoryStream();
        new StandardJsonSerializer().Serialize(stream, this);
        return stream.ToArray();
    }

    private static NakamaServiceData Read(byte[] content) =>
        new StandardJsonSerializer().Deserialize<NakamaServiceData>(new MemoryStream(content)) ?? throw new InvalidDataException();
}
